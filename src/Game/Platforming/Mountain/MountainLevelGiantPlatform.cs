namespace Game;

/// <summary>A needle of rock that stands until the cyclops walks into it.</summary>
public sealed class MountainLevelGiantPlatform : LevelPlatform
{
    /// <summary>In the world: their tops should be about there.</summary>
    private const float KnockUpHeight = 10;

    public Effect explosion = null!;
    public SpriteDeathParts[] sprites = [];

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        if (phase != CollisionPhase.Enter || hit.Get<MountainPlatformingLevelCyclops>() is null)
            return;
        AudioManager.Play("castle_giant_rock_smash");
        explosion.Create(transform.Position);
        Array.ForEach(sprites, piece => piece.CreatePart(transform.Position));
        GetInChildren<LevelPlayerMotor>()?.OnPitKnockUp(KnockUpHeight);
        LetRidersGo();
        SceneObject.Destroy();
    }
}
