/*
 * Keeps the host out of harm while the board is played, then runs his battle until the level is
 * won. His animation calls RevealVize and ComeForward at set moments, while StartZozoDireBattle
 * lets him be hit and starts cards_cr, which deals march after march with no end of its own.
 * Routine and animation lead each other by turns: the routine sets IsAttacking, waits for the
 * attack state by its name, deals, and clears the bool again.
 */
namespace Game;

/// <summary>The host. He brings out the die and swallows the stage; at the end of the board he deals marches of cards.</summary>
public sealed class VizePalaceMainLevelZozoDire : LevelProperties.VizePalaceMain.Entity
{
    private const int Suits = 3;
    private const float MusicFade = 0.5f;

    public VizePalaceMainLevelGameManager gameManager = null!;
    public Renderer look = null!;
    public Transform leftRoot = null!, rightRoot = null!;
    public VizePalaceMainLevelCard cardRegular = null!, cardPink = null!;

    /// <summary>The inside of his mouth, as large as the picture.</summary>
    public SceneObject jaws = null!;

    private bool CanBeHurt
    {
        set => TakesHits = IsSolid = value;
    }

    public void RevealVize() => gameManager.RevealVize();

    public void ComeForward() => look.PutOn(SpriteLayer.Player, 2000);

    /// <summary>
    /// IsBattling is heard only in the Idle state and IsAttacking only in Battle_Idle. Both are
    /// bools and keep their value, so the first march waits by itself until Battle_Start is over.
    /// </summary>
    public void StartZozoDireBattle()
    {
        AudioManager.FadeBGMVolume(0, MusicFade, fadeOut: true);
        PlayHere("zozo_dire_trans");
        AudioManager.PlayBGMPlaylistManually(loopPlayListAfter: false);
        animator!.SetBool("IsBattling", true);
        LevelIntroAnimation.Create(null).Play();
        CanBeHurt = true;
        StartRoutine(cards_cr(properties.CurrentState.cards));
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        CanBeHurt = false;
        Level.Current!.OnWinEvent += OnDeath;
    }

    private void OnDeath()
    {
        CanBeHurt = false;
        Succumb("OnDeath");
        PlayLoopHere("zozo_dire_death");
        PlayHere("vox_death");
    }

    /// <summary>
    /// Needs at least one march in cardString, as the first row is drawn from the count and the
    /// next ones are wrapped by it.
    /// </summary>
    private IEnumerator<Wait> cards_cr(LevelProperties.VizePalaceMain.Cards p)
    {
        var sides = PatternCursor.AtRandom(p.cardSideOrder);
        var suitIndex = Chance.Int(0, Suits);
        for (var row = Chance.Int(0, p.cardString.Length); ; row = (row + 1) % p.cardString.Length)
        {
            var onLeft = sides.Next().Letter == 'L';
            // Set before IsAttacking, because the Shuffle state reads the side when it ends.
            animator!.SetBool("OnLeftAttack", onLeft);
            animator.SetBool("IsAttacking", true);
            yield return WaitForEndOf(onLeft ? "Attack_Left" : "Attack_Right");

            PlayLoopHere("zozo_dire_march_loop");
            var laugh = StartRoutine(laugh_cr());
            foreach (var (order, card) in new PatternCursor(p.cardString[row]).Steps.Index())
            {
                var isPink = card.Letter == 'P';
                (isPink ? cardPink : cardRegular).Create((onLeft ? leftRoot : rightRoot).Position2D, p, onLeft, suitIndex, order);
                // A pink card leaves its suit to the next card: from suit 2, the cards R,P,R get
                // 2, 0 and 0, and the next march begins with 1.
                suitIndex = (suitIndex + (isPink ? 0 : 1)) % Suits;
                yield return WaitFor(p.cardDelay);
            }
            laugh.Stop();
            StopLoop("zozo_dire_march_loop");
            animator.SetBool("IsAttacking", false);
            yield return WaitFor(p.hesitate);
        }
    }

    private IEnumerator<Wait> laugh_cr()
    {
        while (true)
        {
            PlayHere("zozo_dire_attack_vox");
            yield return WaitUntil(static () => !AudioManager.CheckIfPlaying("zozo_dire_attack_vox"));

            // By the game's clock, so that he holds his breath in a pause.
            yield return WaitFor(Clock.Delta);
        }
    }
}
