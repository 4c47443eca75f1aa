/*
 * The peas cannot be hit until their intro clip calls OnInAnimComplete. Die starts die_cr, which
 * makes them unsolid again, waits out the flash and then triggers the death clip.
 * OnDeathAnimComplete marks them Complete before the object goes.
 */
namespace Game;

/// <summary>They only sit there and are shot at.</summary>
public sealed class VeggiesLevelPeas : LevelProperties.Veggies.Entity
{
    public enum State { Start, Complete }

    public State state { get; private set; }

    public override void LevelInitWithGroup(AbstractLevelPropertyGroup propertyGroup)
    {
        Live(((LevelProperties.Veggies.Peas)propertyGroup).hp);
        IsSolid = HurtsOnTouch = false;
    }

    public void OnInAnimComplete() => IsSolid = true;

    public void OnDeathAnimComplete()
    {
        state = State.Complete;
        SceneObject.Destroy();
    }

    protected override void Die() => StartRoutine(die_cr());

    private IEnumerator<Wait> die_cr()
    {
        IsSolid = false;
        animator!.SetTrigger("Idle");
        yield return StartRoutine(dieFlash_cr());
        animator.SetTrigger("Dead");
    }
}
