namespace Game;

/// <summary>Builds indented text, such as source code, line by line. Nothing in the game asks for it yet.</summary>
public sealed class ClassStringAssembler(int indent)
{
    public int indents = indent;
    public string value = "";

    private string PreIndent => new('\t', Math.Max(indents, 0));

    public void Add(string s) => value += s;

    /// <summary>Brackets at the ends of lines move what stands between them one step in.</summary>
    public void AddLine(string s)
    {
        if (s is ['}' or ')' or ']', ..])
            Undent();
        Break();
        Add(PreIndent + s);
        if (s is [.., '{' or '(' or '['])
            Indent();
    }

    public void Break() => value += '\n';

    public void Indent() => indents++;

    public void Undent() => indents--;
}
