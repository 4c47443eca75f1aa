/*
 * A single part of a broken aeroplane that flies up, falls under its own gravity and removes
 * itself below the view. Template builds one piece with both heroes' drawings of the part;
 * CreatePart copies it, hides the wrong hero and gives the throw.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A piece of a wreck, thrown up and left behind.</summary>
public sealed class PlanePlayerDeathPart : AbstractSceneComponent
{
    private const float VELOCITY_X_MIN = -500, VELOCITY_X_MAX = 500, VELOCITY_Y_MIN = 500, VELOCITY_Y_MAX = 1000;
    private const float GRAVITY = -6000;

    private const float OutOfSight = 300;

    /// <summary>
    /// It names all four parts, though a piece shows just one, so one script does for each of them.
    /// </summary>
    private static readonly AnimatorScript Script = new("Wreck") { { "Tumble", Loop(0.5, Spin("wing-far wing-near keel propeller")) } };

    public SceneObject brimble = null!;
    public SceneObject tolvar = null!;

    private Vector2 velocity;

    public static PlanePlayerDeathPart Template(string part)
    {
        var (brimble, tolvar) = PlanePuppet.Both(SpriteLayer.Effects, only: part);
        return new SceneObject("Wreck")
        {
            new PlanePlayerDeathPart { brimble = brimble, tolvar = tolvar }, new Animator(Script), new AnimationHelper(), brimble, tolvar,
        }.Get<PlanePlayerDeathPart>()!;
    }

    public PlanePlayerDeathPart CreatePart(PlayerId id, Vector3 position)
    {
        var part = InstantiateTemplate<PlanePlayerDeathPart>()!;
        part.transform.Position = position;
        (id == PlayerId.PlayerTwo ? part.brimble : part.tolvar).Active = false;
        // The sideways spread of 1000 is centred on minus the speed of the level effects, not on
        // zero.
        part.velocity = new(
            Chance.Float(VELOCITY_X_MIN, VELOCITY_X_MAX) - PlaneLevelEffect.SPEED, Chance.Float(VELOCITY_Y_MIN, VELOCITY_Y_MAX));
        return part;
    }

    /// <summary>It falls on behind the death screen.</summary>
    public void GameOverUnpause() => ignoreGlobalTime = Get<AnimationHelper>()!.IgnoreGlobal = true;

    protected override void EachFrame()
    {
        transform.Position += new Vector3(velocity * LocalDeltaTime, 0);
        // A throw of 1000 rises about 83 units and is back at its first height after a third of a
        // second.
        velocity.Y += GRAVITY * LocalDeltaTime;
        // Without a camera the comparison is false and the piece stays.
        if (transform.Position.Y < BrimbleLevelCamera.Current?.Bounds.MinY - OutOfSight)
            SceneObject.Destroy();
    }
}
