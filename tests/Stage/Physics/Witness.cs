/*
 * Turns each contact callback into one line with its own name first and the other's last, so that
 * a test can compare plain text; collisions also carry the word "solid".
 */
namespace Stage.Tests;

/// <summary>Writes down what it hears of contacts: "+" for a beginning, "=" for a step that it lasts, "-" for its end.</summary>
public sealed class Witness : Component
{
    public List<string> book = [];
    public Action<Witness>? Started;
    /// <summary>
    /// Gets the line without the witness's own name, such as "+Shot".
    /// </summary>
    public Action<Witness, string>? Then;

    protected internal override void WhenStarted() => Started?.Invoke(this);

    protected internal override void WhenTriggerBegins(Collider other) => Write("+" + other.Name);

    protected internal override void EachTriggerStep(Collider other) => Write("=" + other.Name);

    protected internal override void WhenTriggerEnds(Collider other) => Write("-" + other.Name);

    protected internal override void WhenCollisionBegins(Collision collision) => Write("solid +" + collision.Other.Name);

    protected internal override void EachCollisionStep(Collision collision) => Write("solid =" + collision.Other.Name);

    protected internal override void WhenCollisionEnds(Collision collision) => Write("solid -" + collision.Other.Name);

    private void Write(string what)
    {
        // Written before Then runs, so the line stays even if Then throws or destroys this object.
        book.Add($"{Name} {what}");
        Then?.Invoke(this, what);
    }
}
