namespace Game;

/// <summary>Some of the players, player one first. Going through them makes no garbage, so it may be done in every frame.</summary>
public readonly struct PlayerGroup(bool deadToo)
{
    public bool Any(Func<AbstractPlayerController, bool> isSo)
    {
        foreach (var player in this)
            if (isSo(player))
                return true;
        return false;
    }

    /// <summary>Sideways, from the middle of the nearest; endless without anybody.</summary>
    public float GapTo(float x)
    {
        var gap = float.PositiveInfinity;
        foreach (var player in this)
            gap = MathF.Min(gap, MathF.Abs(player.center.X - x));
        return gap;
    }

    public Enumerator GetEnumerator() => new(deadToo);

    public struct Enumerator(bool deadToo)
    {
        private int next;

        public AbstractPlayerController Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (next < PlayerManager.ids.Length)
                if (PlayerManager.GetPlayer(PlayerManager.ids[next++]) is { } player && (deadToo || !player.IsDead))
                {
                    Current = player;
                    return true;
                }
            return false;
        }
    }
}
