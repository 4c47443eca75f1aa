/*
 * Puts buttons and a compass rose on a touch screen and turns fingers on them into player one's
 * actions. Init copies a registered template, and the copy stays across scenes. Every loaded scene
 * picks one of three layouts by its name, while EachFrame shows or hides the whole group by the
 * device used last. The pieces ask FingerOn each frame and pass on changes only. Hidden controls
 * feel no finger, so whatever they held is let go on the next frame.
 */
using static Game.BrimbleButton;

namespace Game;

/// <summary>A compass rose and buttons for player one's thumbs. They come with a touch, and go with a key or a pad's button.</summary>
public sealed class BrimbleTouchControls : Component
{
    private const string PATH = "UI/TouchControls", Art = "Services/Input/Art/touch.svg";

    // The thumbs press keys too, and those are felt a little later.
    private const float ThumbTime = 0.25f;

    private static readonly Color SeeThrough = Color.White.WithAlpha(0.55f);

    /// <summary>
    /// Indexed by the number of a ControlsType, so Template must list the layouts in the order of
    /// that enum.
    /// </summary>
    public SceneObject[] _layouts = [];

    private CanvasGroup _group = null!;
    private float touchedAt;

    /// <summary>
    /// An explicit static constructor runs before the first call of Init, so the template is
    /// registered by the time it is loaded.
    /// </summary>
    static BrimbleTouchControls() => Resources.Add(PATH, Template);

    public enum ControlsType { Menu, Map, Battle }

    public static BrimbleTouchControls? Current { get => field.IsAlive ? field : null; private set; }

    private static InputPlayer _playerOne => Input.Players[0];

    public static void Init()
    {
        if (Touch.HasScreen && Current is null)
            Resources.Load<SceneObject>(PATH)!.Copy();
    }

    public void ShowLayout(ControlsType type)
    {
        // Only the wanted layout stays active; a number outside the array would switch all of them
        // off.
        for (var i = 0; i < _layouts.Length; i++)
            _layouts[i].Active = i == (int)type;
    }

    protected override void WhenCreated()
    {
        (Current, _group) = (this, Get<CanvasGroup>()!);
        SceneObject.KeepAcrossScenes();
    }

    protected override void WhenEnabled()
    {
        // The event tells only of later loads, so the scene that is already there is handled by
        // hand.
        Scene.Loaded += OnSceneChanged;
        OnSceneChanged(Scene.Active);
    }

    protected override void WhenDisabled() => Scene.Loaded -= OnSceneChanged;

    protected override void EachFrame()
    {
        if (Touch.IsTouched)
            touchedAt = Clock.Time;
        // A pad's button counts at once, a key only 0.25 seconds after the last touch. With a
        // touch at 10.0, a key at 10.2 is taken for the thumb's own, and one at 10.3 hides the
        // controls. A resting finger renews touchedAt each frame.
        var hasOtherHands = Input.Joysticks.Any(static joystick => joystick.GetAnyButtonDown())
            || (Input.Keyboard.GetAnyButtonDown() && Clock.Time - touchedAt > ThumbTime);
        // With neither a touch nor other hands, the controls stay as they were. If both come in
        // one frame, the other hands win.
        if (Touch.IsTouched || hasOtherHands)
            Show(!hasOtherHands);
    }

    private void Show(bool isWanted)
    {
        // The object stays active and is only made invisible, because EachFrame must go on running
        // to bring it back. FingerOn reads Interactable too.
        _group.Interactable = _group.BlocksRaycasts = isWanted;
        _group.Alpha = isWanted ? 1 : 0;
    }

    private static SceneObject Template()
    {
        SceneObject[] layouts =
        [
            Layout(ControlsType.Menu, Button(-110, 110, Accept), Button(-230, 80, Cancel), Button(-80, 230, EquipMenu)),
            Layout(ControlsType.Map,
                Button(-110, 110, Accept), Button(-230, 80, Cancel), Button(-80, 230, EquipMenu), Button(-70, 560, Pause)),
            // The shop, the results and the pause are worked with these too.
            Layout(ControlsType.Battle,
                Button(-100, 100, Jump, Accept), Button(-215, 80, Shoot), Button(-80, 215, Dash),
                Button(-195, 195, BrimbleButton.Super), Button(-330, 70, BrimbleButton.Lock),
                Button(-70, 330, SwitchWeapon), Button(-185, 560, Cancel), Button(-70, 560, Pause)),
        ];
        return new("Touch controls", new RectTransform())
        {
            new BrimbleTouchControls { _layouts = layouts },
            new CanvasGroup(),
            new Canvas { SortingLayer = nameof(SpriteLayer.Top) },
            layouts,
        };
    }

    private static SceneObject Layout(ControlsType type, params SceneObject[] buttons) => new($"{type}", RectTransform.Fill())
    {
        new SceneObject("Rose", new RectTransform(160, 210, 250, 250, Anchor.BottomLeft, Anchor.Center))
        {
            new Rose(), new Image(new(Art, "rose")) { Color = SeeThrough },
        },
        buttons,
    };

    /// <summary>
    /// Places count from the bottom right corner, hence the negative x. The first action gives the
    /// name and the label, "TouchJump" for Jump and Accept, but one thumb presses all of them.
    /// </summary>
    private static SceneObject Button(float x, float y, params BrimbleButton[] actions) =>
        new($"{actions[0]}", new RectTransform(x, y, 106, 106, Anchor.BottomRight, Anchor.Center))
        {
            new ThumbButton { actions = actions },
            new Image(new(Art, "button")) { Color = SeeThrough },
            LocalizationHelper.Label($"Touch{actions[0]}", size: 21),
        };

    private static Vector2? FingerOn(Component piece) => Current!._group.Interactable ? Touch.On((RectTransform)piece.Transform) : null;

    private static void Hold(BrimbleButton action, bool isHeld)
    {
        if (isHeld)
            _playerOne.Press(action);
        else
            _playerOne.Release(action);
    }

    /// <summary>
    /// The menu names are tested first, so a map scene with "intro" in its name gets the menu
    /// layout. Any name not recognised gets the battle layout.
    /// </summary>
    private void OnSceneChanged(string scene) => ShowLayout(
        scene is nameof(Scenes.scene_slot_select) or nameof(Scenes.scene_title) || scene.Contains("intro") ? ControlsType.Menu
        : scene.Contains("scene_map") ? ControlsType.Map
        : ControlsType.Battle);

    private sealed class ThumbButton : Component
    {
        public BrimbleButton[] actions = [];

        private bool isHeld;

        protected override void EachFrame() => Set(FingerOn(this) is not null);

        /// <summary>
        /// A button that is switched off under a thumb polls no more, so it lets go here.
        /// </summary>
        protected override void WhenDisabled() => Set(false);

        private void Set(bool held)
        {
            // Polling repeats the same answer every frame; this turns it into one press and one
            // release.
            if (held == isHeld)
                return;
            isHeld = held;
            Get<Image>()!.Color = held ? Color.White : SeeThrough;
            foreach (var action in actions)
                Hold(action, held);
        }
    }

    private sealed class Rose : Component
    {
        /// <summary>
        /// Half the width of the neutral band, for each axis by itself: a finger at (90, -20) means
        /// right, at (90, -50) right and down.
        /// </summary>
        private const float Middle = 36;

        private (int X, int Y) way;

        protected override void EachFrame() => Set(FingerOn(this) is { } finger ? (WayOf(finger.X), WayOf(finger.Y)) : default);

        protected override void WhenDisabled() => Set(default);

        private static int WayOf(float along) => MathF.Abs(along) < Middle ? 0 : MathF.Sign(along);

        private void Set((int X, int Y) next)
        {
            if (next == way)
                return;
            way = next;
            // Menus get presses and the figure gets axes, both from the same way. From left to
            // right, MenuLeft is released before MenuRight is pressed.
            Hold(MenuLeft, way.X < 0);
            Hold(MenuRight, way.X > 0);
            Hold(MenuDown, way.Y < 0);
            Hold(MenuUp, way.Y > 0);
            _playerOne.SetAxis(nameof(MoveHorizontal), way.X);
            _playerOne.SetAxis(nameof(MoveVertical), way.Y);
        }
    }
}
