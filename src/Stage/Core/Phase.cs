namespace Stage;

/// <summary>The components that take part in one of the stepped callbacks, in the order they were created.</summary>
internal sealed class Phase(string name, Action<Component> call)
{
    private readonly List<Component> members = [];

    public void Add(Component component) => members.Add(component);

    /// <summary>A flag changed on the way counts at once for those not yet called; newcomers wait for the next pass.</summary>
    public void Run()
    {
        var count = members.Count;
        for (var i = 0; i < count; i++)
        {
            var member = members[i];
            if (member.IsStarted && !member.Gone && member.IsActiveAndEnabled)
                Life.Call(member, name, call);
        }
    }

    public void PutKeptFirst()
    {
        var kept = members.FindAll(IsKept);
        members.RemoveAll(IsKept);
        members.InsertRange(0, kept);

        static bool IsKept(Component member) => member.Transform.Root.SceneObject.IsKept;
    }

    public void Forget() => members.RemoveAll(static member => member.Gone);

    public void Clear() => members.Clear();
}
