/*
 * Works one player's trunk: where it slides, which way it is turned and what his keys do.
 * HandleInput sends each press to the face in view, and the RotateTo methods ready a face and
 * start rotate_cr, which swaps faces through SetRotation halfway round. MapEquipUI calls the In
 * and Out methods, which set a target that EachFrame then nears. Keys count only while both
 * CanRotate, set by the menu, and inputEnabled, which a turn switches off until it ends, are true.
 */
namespace Game;

/// <summary>One player's trunk. The lid shows what he carries; its back is a tray to choose from, a checklist, or him waiting.</summary>
public sealed partial class MapEquipUICard : AbstractSceneComponent
{
    private const float POSITION_SPEED = 10, ROLL_SPEED = 8, LargestRoll = 4;
    private const float ROTATION_FRONT = 0, ROTATION_BACK = 180, ROTATION_TIME = 0.15f;
    /// <summary>
    /// Swings past its end before it settles, so rotation leaves the range of 0 to 180 for a
    /// moment; side only asks on which side of 90 it is.
    /// </summary>
    private const EaseUtils.EaseType ROTATION_EASE = EaseUtils.EaseType.easeOutBack;

    public Transform container = null!;
    public MapEquipUICardFront front = null!;
    public MapEquipUICardBackSelect backSelect = null!;
    public MapEquipUICardBackReady backReady = null!;
    public MapEquipUIChecklist checkList = null!;

    private MapEquipUI equipUI = null!;
    private PlayerId playerID;
    private Vector2 position;
    /// <summary>
    /// roll is the aim and tilt the present angle about z; rotation is the container's angle about
    /// y.
    /// </summary>
    private float roll, tilt, rotation;
    private Routine? rotationRoutine;

    public enum Side { Front, Back }

    public enum Back { Select, Ready, Checklist }

    public enum Slot { SHOT_A, SHOT_B, SUPER, CHARM }

    /// <summary>Not while it slides in or out.</summary>
    public bool CanRotate { get; set; }

    public bool inputEnabled { get; set; } = true;

    /// <summary>
    /// True from the start of the turn to the waiting side, so the partner need not sit through it
    /// to close the menu.
    /// </summary>
    public bool ReadyAndWaiting { get; private set; }

    public Side side => rotation > (ROTATION_FRONT + ROTATION_BACK) / 2 ? Side.Back : Side.Front;

    public Back back { get; private set; }

    private float OwnSide => playerID == PlayerId.PlayerOne ? -1 : 1;

    public static string NameOf(Slot slot) => $"{slot}".Replace('_', '-');

    public void Init(PlayerId id, MapEquipUI menu)
    {
        (playerID, equipUI) = (id, menu);
        front.Init(id);
        backSelect.Init(id);
        checkList.Init(id);
    }

    public void SetActive(bool active) => SceneObject.Active = active;

    public void SetMultiplayerIn() => ComeIn(new(320 * OwnSide, 0));

    public void SetSinglePlayerIn() => ComeIn(Vector2.Zero);

    public void SetMultiplayerOut(bool instant) => Go(new(1280 * OwnSide, 0), 0, instant);

    public void SetSinglePlayerOut(bool instant) => Go(new(0, -720), 0, instant);

    /// <summary>
    /// Leaves the angle as it is, and inputEnabled false if a turn was under way; the caller
    /// decides what comes next.
    /// </summary>
    public void StopRotation() => rotationRoutine?.Stop();

    protected override void WhenCreated() => ignoreGlobalTime = true;

    protected override void EachFrame()
    {
        if (inputEnabled && CanRotate && !InterruptingPrompt.IsInterrupting())
            HandleInput();
        // Outside the check, as the card has to slide while its keys are off.
        Follow(POSITION_SPEED * Clock.Delta, ROLL_SPEED * Clock.Delta);
    }

    private bool Pressed(BrimbleButton button) => PlayerManager.GetPlayerInput(playerID).GetButtonDown(button);

    private int Step(BrimbleButton less, BrimbleButton more) => Pressed(less) ? -1 : Pressed(more) ? 1 : 0;

    private void HandleInput()
    {
        var across = Step(BrimbleButton.MenuLeft, BrimbleButton.MenuRight);
        if (side == Side.Front)
            WorkFront(across);
        else if (back == Back.Select)
            WorkTray(across);
        else if (back == Back.Ready ? Pressed(BrimbleButton.Accept) || Pressed(BrimbleButton.EquipMenu) : Pressed(BrimbleButton.Cancel))
            RotateToFront();
        else if (back == Back.Checklist && across != 0)
            checkList.ChangeSelection(across);
    }

    private void WorkFront(int across)
    {
        if (Pressed(BrimbleButton.Cancel))
        {
            // A refusal means that the partner still packs, so this trunk turns to its waiting
            // side.
            if (!equipUI.Close())
                RotateToBackReady();
        }
        else if (across != 0)
            front.ChangeSelection(across);
        else if (Pressed(BrimbleButton.Accept) && front.checkListSelected)
            RotateToCheckList();
        else if (Pressed(BrimbleButton.Accept))
            RotateToBackSelect(front.Slot);
    }

    private void WorkTray(int across)
    {
        // Down counts as -1 and up as 1. One axis moves at a time: right and up together give (1,
        // 0).
        var (up, page) = (Step(BrimbleButton.MenuDown, BrimbleButton.MenuUp), Step(BrimbleButton.PreviousPage, BrimbleButton.NextPage));
        if (Pressed(BrimbleButton.Cancel) || Pressed(BrimbleButton.EquipMenu))
        {
            front.ChangeSelection(0);
            RotateToFront();
        }
        else if (across != 0 || up != 0)
            backSelect.ChangeSelection(across != 0 ? new(across, 0) : new(0, up));
        else if (page != 0)
            backSelect.ChangeSlot(page);
        else if (Pressed(BrimbleButton.Accept))
            backSelect.Accept();
    }

    private void ComeIn(Vector2 place)
    {
        ResetToFront();
        Go(place, Chance.Float(-LargestRoll, LargestRoll), instant: false);
    }

    private void Go(Vector2 place, float degrees, bool instant)
    {
        (position, roll) = (place, degrees);
        if (instant)
            Follow(1, 1);
    }

    private void Follow(float shareOfWay, float shareOfRoll)
    {
        // The cap keeps a long frame from overshooting: 0.3 seconds would give a share of 3.
        transform.LocalPosition = Vector3.Lerp(transform.LocalPosition, new(position, 0), MathF.Min(1, shareOfWay));
        transform.SetLocalEulerAngles(z: tilt = float.Lerp(tilt, roll, MathF.Min(1, shareOfRoll)));
    }

    private void ResetToFront()
    {
        // Stopped first, or the old turn would set its own angle again on the next frame. Input is
        // switched on afterwards because a stopped turn leaves it off.
        StopRotation();
        SetRotation(ROTATION_FRONT);
        (ReadyAndWaiting, inputEnabled) = (false, true);
        front.Refresh();
    }

    private void RotateToFront()
    {
        front.Refresh();
        ReadyAndWaiting = false;
        StartRotation(ROTATION_FRONT, "menu_cardflip");
    }

    private void RotateToBackSelect(Slot slot)
    {
        // Filled before it comes into view, and back is set before the turn, as SetRotation picks
        // the face by it.
        backSelect.Setup(slot);
        back = Back.Select;
        StartRotation(ROTATION_BACK, "menu_cardflip");
    }

    private void RotateToCheckList()
    {
        checkList.SetCursorPosition(PlayerData.Data.CurrentMap - Scenes.scene_map_world_1);
        back = Back.Checklist;
        StartRotation(ROTATION_BACK, "menu_cardflip");
    }

    private void RotateToBackReady()
    {
        (ReadyAndWaiting, back) = (true, Back.Ready);
        StartRotation(ROTATION_BACK, "menu_ready");
    }

    private void StartRotation(float end, string sound)
    {
        AudioManager.Play(sound);
        StopRotation();
        rotationRoutine = StartRoutine(rotate_cr(rotation, end, ROTATION_TIME));
    }

    private void SetRotation(float angle)
    {
        // The angle comes first, since side is worked out from it. One face of the four is shown,
        // and they change places at 90, where the card is seen edge-on.
        container.SetLocalEulerAngles(y: rotation = angle);
        front.SetActive(side == Side.Front);
        backSelect.SetActive(side == Side.Back && back == Back.Select);
        backReady.SetActive(side == Side.Back && back == Back.Ready);
        checkList.SetActive(side == Side.Back && back == Back.Checklist);
    }

    private IEnumerator<Wait> rotate_cr(float start, float end, float time)
    {
        inputEnabled = false;
        for (var t = 0f; t < time; t += Clock.Delta)
        {
            SetRotation(EaseUtils.Ease(ROTATION_EASE, start, end, t / time));
            yield return Wait.Frame;
        }

        // The loop ends before its share reaches 1, so the exact end is set here.
        SetRotation(end);
        inputEnabled = true;
    }
}

/// <summary>Shown while the partner still packs.</summary>
public sealed class MapEquipUICardBackReady : AbstractMapEquipUICardSide;
