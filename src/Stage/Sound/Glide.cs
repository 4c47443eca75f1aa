namespace Stage;

/// <summary>A level that walks to its goal instead of jumping there, because jumps are heard as clicks.</summary>
internal struct Glide(float value)
{
    private float goal = value;
    private float step;

    public float Value { get; private set; } = value;

    public float Toward(float newGoal, int steps)
    {
        if (newGoal != goal)
            (goal, step) = (newGoal, (newGoal - Value) / steps);
        Value = MathF.Abs(goal - Value) <= MathF.Abs(step) ? goal : Value + step;
        return Value;
    }
}
