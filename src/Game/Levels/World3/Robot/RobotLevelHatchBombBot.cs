namespace Game;

/// <summary>A bottle of ink with fins. It can be shot, or led into another one or into the automaton's own parts.</summary>
public sealed class RobotLevelHatchBombBot : HomingProjectile
{
    private const float EaseTime = 4;

    public void Launch(Vector2 from, float angle, float straightOn, LevelProperties.Robot.BombBot tuning)
    {
        var bomb = (RobotLevelHatchBombBot)Create(
            from, angle, tuning.initialBombMovementSpeed, tuning.bombHomingSpeed, tuning.bombRotationSpeed, tuning.bombLifeTime, straightOn,
            EaseTime, PlayerManager.GetNext());
        (bomb.Damage, bomb.DamageRate, bomb.transform.Angle) = (tuning.bombBossDamage, 0, angle);
        bomb.GiveHealth(tuning.bombHP, bomb.Die);
        bomb.PlayHere("robot_bombbot_launch");
    }

    protected override void WhenDead()
    {
        transform.Angle = 0;
        PlayHere("robot_bombbot_death");
    }

    protected override void OnDieLifetime() => Die();

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        // The other is told here: with this one's collider gone it might never hear of the contact.
        var other = hit.Get<RobotLevelHatchBombBot>();
        if (dead || phase == CollisionPhase.Exit || (other is null && hit.Get<RobotLevelRobotBodyPart>() is null))
            return;
        Die();
        other?.Die();
    }
}
