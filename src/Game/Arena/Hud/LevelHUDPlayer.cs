/*
 * Ties one player's stats to the pieces of their corner. Template builds the corner for player
 * one; Init takes the player, mirrors the corner for player two, passes stat events on to hearts,
 * super meter and weapon sign, and then starts each piece. EachFrame reads the player, so Init has
 * to follow directly on creation. Each frame the corner fades while it covers something important,
 * and the hint for switching weapons bobs until the first switch puts it away for good.
 */
namespace Game;

/// <summary>One player's corner: a ticket with the hearts, seed packets for the super meter, and a sign that shows a new weapon.</summary>
public sealed class LevelHUDPlayer : AbstractSceneComponent
{
    private const float HintFadeTime = 0.4f;

    // What lies behind ticket and packets
    private const float Width = 236, Height = 84;
    /// <summary>
    /// Alpha per second: from 1 down to 0.45 takes about 0.09 seconds.
    /// </summary>
    private const float SeenThrough = 0.45f, FadeSpeed = 6;

    public LevelHUDPlayerHealth health = null!;
    public LevelHUDPlayerSuper super = null!;
    public SceneObject weaponRoot = null!;
    public LevelHUDWeapon weaponIconTemplate = null!;

    public LevelHUDPlayerReturn wayBack = null!;

    // How to switch weapons, until the player has done it once.
    public CanvasGroup weaponSwitchNotification = null!;
    public float weaponSwitchWobbleSpeed = 4;
    public float weaponSwitchWobbleScale = 4;

    /// <summary>
    /// The height that the hint bobs around, read once in Init; adding to the current height
    /// instead would let it drift.
    /// </summary>
    private float weaponSwitchStartY;

    public AbstractPlayerController player { get; private set; } = null!;

    private PlayerData.PlayerLoadouts.PlayerLoadout Loadout => PlayerData.Data.Loadouts.GetPlayerLoadout(player.id);

    /// <summary>
    /// The saved loadout has two such flags, one for planes and one for all other modes, so
    /// learning the key on foot leaves the hint in the air. The discard in the setter is there
    /// because C# takes no bare conditional expression as a statement.
    /// </summary>
    private bool MustNotifySwitch
    {
        get => player.mode == PlayerMode.Plane ? Loadout.MustNotifySwitchSHMUPWeapon : Loadout.MustNotifySwitchRegularWeapon;
        set => _ = player.mode == PlayerMode.Plane
            ? Loadout.MustNotifySwitchSHMUPWeapon = value
            : Loadout.MustNotifySwitchRegularWeapon = value;
    }

    internal static LevelHUDPlayer Template()
    {
        // Built first, because the weapon and the hint below take their places from the ticket.
        var (health, super) = (LevelHUDPlayerHealth.Template(), LevelHUDPlayerSuper.Template());
        var weaponRoot = new SceneObject("Weapon", health.Transform.Position.X, health.Transform.Position.Y);
        var hint = new SceneObject("Switch weapon", health.Transform.Position.X, 124)
        {
            new CanvasGroup(),
            new Puppet("Arena/Flow/Art/sign.svg", only: "hint"),
            new SceneObject("Key", new RectTransform(18, 0, 44, 32))
            {
                new Text { Size = 22, ShrinksToFit = true, Color = PaperWord.Ink },
            },
        };
        var note = LevelHUDPlayerReturn.Template(12, 20);
        return new SceneObject("Brimble", new RectTransform(0, anchor: Anchor.BottomLeft))
        {
            new CanvasGroup(),
            new LevelHUDPlayer
            {
                health = health.Get<LevelHUDPlayerHealth>()!,
                super = super.Get<LevelHUDPlayerSuper>()!,
                weaponRoot = weaponRoot,
                weaponIconTemplate = LevelHUDWeapon.Template(),
                wayBack = note.Get<LevelHUDPlayerReturn>()!,
                weaponSwitchNotification = hint.Get<CanvasGroup>()!,
            },
            weaponRoot,
            super,
            hint,
            health,
            note,
        }.Get<LevelHUDPlayer>()!;
    }

    public void Init(AbstractPlayerController player, bool startAtOneHealth)
    {
        this.player = player;
        // Before health.Init, which remembers the ticket's place for its flash. Mirrored
        // afterwards, the ticket would jump back to the left side at the first change of health.
        if (player.id == PlayerId.PlayerTwo)
            MoveToTheRight();
        player.stats.OnHealthChangedEvent += (value, _) => health.OnHealthChanged(value);
        player.stats.OnSuperChangedEvent += (value, _, _) => super.OnSuperChanged(value);
        player.stats.OnWeaponChangedEvent += OnWeaponChanged;

        health.Init(this);
        // Only after health.Init, since OnHealthChanged reads the player through the hud that Init
        // sets.
        if (startAtOneHealth)
            health.OnHealthChanged(1);
        super.Init(this);
        wayBack.Init(this);

        var hint = weaponSwitchNotification.SceneObject;
        hint.Active = MustNotifySwitch && player.mode != PlayerMode.Arcade;
        // Called once by hand, as the event only reports later changes of the controls.
        NameTheKey();
        PlayerManager.OnControlsChanged += NameTheKey;
        weaponSwitchStartY = hint.Transform.LocalPosition.Y;
    }

    protected override void EachFrame()
    {
        var group = Get<CanvasGroup>()!;
        group.Alpha = MathUtils.MoveTowards(group.Alpha, HidesSomething() ? SeenThrough : 1, FadeSpeed * Clock.Delta);
        // Once fadeHint_cr has switched the hint off, the bobbing ends too.
        if (weaponSwitchNotification.SceneObject.Active)
            weaponSwitchNotification.Transform.SetLocalPosition(
                y: weaponSwitchStartY + MathF.Sin(Clock.Time * weaponSwitchWobbleSpeed) * weaponSwitchWobbleScale);
    }

    /// <summary>A hero, or something that hurts and is small enough to be overlooked there.</summary>
    private bool HidesSomething()
    {
        var (corner, scale) = (transform.Position2D, transform.WorldScale.Y);
        var inwards = player.id == PlayerId.PlayerTwo ? -1 : 1;
        // Reaches from the corner into the picture. At scale 1 with the corner at (0, 0) the
        // centre is (118, 42), so it spans 0 to 236 across and 0 to 84 up; for player two it runs
        // to the left instead.
        var area = Rect.Around(corner + new Vector2(inwards * Width, Height) * (scale / 2), new Vector2(Width, Height) * scale);

        // Where the floor is low, the feet of whoever stands there are always a little behind it.
        foreach (var hero in PlayerManager.Living)
            if (area.Overlaps(new(hero.left, hero.center.Y, hero.right, hero.top)))
                return true;
        foreach (var collider in Queries.Colliders)
        {
            var body = collider.Bounds;
            // Taller bodies stick out above the corner and can be seen anyway. The centre must lie
            // inside, so one that only brushes the edge does not count.
            if (body.Width > 0 && body.Height <= area.Height && area.Contains(body.Center) && Hurts(collider))
                return true;
        }
        return false;

        static bool Hurts(Component shape) =>
            shape.Get<AbstractProjectile>() is { HurtsOnTouch: true, dead: false } || shape.Get<BasicDamageDealingObject>() is { hurts: true };
    }

    /// <summary>
    /// The event is static and would otherwise keep calling a corner that is gone.
    /// </summary>
    protected override void WhenDestroyed() => PlayerManager.OnControlsChanged -= NameTheKey;

    /// <summary>
    /// Looks among inactive objects too, because the hint may be switched off when the controls
    /// change. Without a Text nothing happens.
    /// </summary>
    private void NameTheKey() => weaponSwitchNotification.GetInChildren<Text>(inactiveToo: true)?.Value =
        BrimbleInput.InputDisplayForButton(BrimbleButton.SwitchWeapon, (int)player.id);

    /// <summary>The same corner, seen in a mirror; only what is to be read stays as it is.</summary>
    private void MoveToTheRight()
    {
        SceneObject.Name = "Tolvar";
        var corner = rectTransform!;
        (corner.AnchorMin, corner.AnchorMax, corner.Pivot) = (Anchor.BottomRight, Anchor.BottomRight, Anchor.BottomRight);
        // Turns x around for direct children only: the ticket goes from 74 to -74, while what lies
        // inside each piece stays unmirrored and readable.
        foreach (var piece in transform.Children)
            piece.SetLocalPosition(x: -piece.LocalPosition.X);
        // Flipped as a whole, so its row also runs inwards: packets at 142, 160 and so on come to
        // -142, -160.
        super.transform.SetScale(x: -1);
    }

    private void OnWeaponChanged(Weapon weapon)
    {
        weaponIconTemplate.Create(weaponRoot.Transform, weapon);
        if (!MustNotifySwitch)
            return;
        // Lowered and saved before the fade begins, so a second switch within those 0.4 seconds
        // starts no second fade, and the hint stays away in later games.
        MustNotifySwitch = false;
        PlayerData.SaveCurrentFile();
        StartRoutine(fadeHint_cr());
    }

    private IEnumerator<Wait> fadeHint_cr()
    {
        // At 0.1 seconds alpha is 0.75. The loop ends before it writes an exact 0, so switching
        // the object off below is what really hides the hint.
        for (var t = 0f; t < HintFadeTime; t += Clock.Delta)
        {
            weaponSwitchNotification.Alpha = 1 - t / HintFadeTime;
            yield return Wait.Frame;
        }
        weaponSwitchNotification.SceneObject.Active = false;
    }
}
