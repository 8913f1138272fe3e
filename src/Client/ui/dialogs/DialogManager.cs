using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>
/// Owns what makes the screen modal: one dialog of the system and one of the game at a time, requests under way, the limit of
/// touches to one object. Whoever is behind a mask gets no touches.
/// </summary>
public sealed class DialogManager : Component
{
    public enum CallType
    {
        System,
        Appli,
        Kind,
    }

    public const float SPACE_APPLI_TO_SYSTEM = 40;
    public const float SPACE_MASK_TO_DIALOG = 30;

    private readonly DialogSlot[] slots = [new(), new()];
    private TouchLimit limit = null!;
    private Shade shadeSystem = null!, shadeAppli = null!;
    private int countNetworkAccess;
    // Reasons of others, and those of them that a forced reset has already taken away.
    private int countOthers, countOverdue;

    public static DialogManager Instance =>
        Singleton<DialogManager>.Instance ?? World.Current.Create("GUI/DialogManager").Get<DialogManager>()!;

    public static bool IsExistInstance => Singleton<DialogManager>.Instance is not null;

    /// <summary>Moves every dialog that is started, until the next level.</summary>
    public Vector3 ForceOffset { get; set; }

    /// <summary>Screens ignore their own input while anything modal is up.</summary>
    public bool IsModal => CountModal > 0;

    public bool IsNetworkAccess => countNetworkAccess > 0;

    public bool IsUiLimit => limit.IsOn;

    public bool IsExistSystemDialog => IsExistDialog(CallType.System);

    public bool IsExistAppliDialo => IsExistDialog(CallType.Appli);

    internal SceneObject objectScreenMaskSystem { get; private set; } = null!;
    internal SceneObject objectScreenMaskAppli { get; private set; } = null!;
    internal SceneObject objectScreenMaskDisable { get; private set; } = null!;
    internal SceneObject objectMarkNetworkAccess { get; private set; } = null!;

    /// <summary>The number of reasons for which the screen is modal. It is counted anew each time, so it can't drift.</summary>
    internal int CountModal => slots.Count(s => s.IsCounted) + countNetworkAccess + (limit.IsCounted ? 1 : 0) + countOthers;

    public static DialogManager GetInstance() => Instance;

    public bool IsExistDialog(CallType type) => slots[(int)type].IsTaken;

    public void AddModal()
    {
        countOthers++;
        UpdateModal();
    }

    public void SubModal()
    {
        if (countOthers > 0) countOthers--;
        else if (countOverdue > 0) countOverdue--;
        else throw new InvalidOperationException($"DialogManager#SubModal wrong count={CountModal - 1}");
        UpdateModal();
    }

    /// <summary>A request begins: the screen is modal and the busy mark shows until it ends.</summary>
    public void AddNetworkAccess()
    {
        countNetworkAccess++;
        UpdateModal();
    }

    public void SubNetworkAccess()
    {
        if (countNetworkAccess == 0)
        {
            Debug.LogWarning("[DialogManager]SubNetworkAccess occur error: countNetworkAccess(-1) < 0");
            return;
        }
        countNetworkAccess--;
        UpdateModal();
    }

    /// <summary>Forgets every reason at once, those of open dialogs too. Who gives back such a reason later changes nothing.</summary>
    public void ForceDisableNetworkAccess()
    {
        countNetworkAccess = 0;
        countOverdue += countOthers;
        countOthers = 0;
        limit.IsCounted = false;
        foreach (var slot in slots) slot.IsCounted = false;
        UpdateModal();
    }

    /// <summary>Shows or hides the busy mark whatever the counters say.</summary>
    public void SetObjectMarkNetworkAccessActive(bool active) => objectMarkNetworkAccess.SetActiveRecursively(active);

    /// <summary>Opens an error of the system, above everything else.</summary>
    public SystemDialog CallSystemDialog(
        string message, SystemDialog.AppearanceType appearanceType, SystemDialog.ButtonType buttonType, Dialog.Callback? callback,
        float _wait = 0)
    {
        if (appearanceType != SystemDialog.AppearanceType.Error)
            throw new ArgumentException($"system dialog wrong appearance type={appearanceType}");
        return OpenSystemDialog(CallType.System, SystemDialogMaker.Create(Object, message, appearanceType, buttonType, _wait), callback);
    }

    /// <summary>Opens a dialog of the game.</summary>
    /// <param name="_wait">seconds after which OK is pressed by itself, 0 for never</param>
    /// <param name="nationalityID">whose flag a nationality bonus shows</param>
    public SystemDialog CallAppliDialog(
        string message, SystemDialog.AppearanceType appearanceType, SystemDialog.ButtonType buttonType, Dialog.Callback? callback,
        float _wait = 0, int nationalityID = -1)
    {
        if (appearanceType == SystemDialog.AppearanceType.Error)
            throw new ArgumentException($"appli dialog wrong appearance type={appearanceType}");
        var dialog = SystemDialogMaker.Create(Object, message, appearanceType, buttonType, _wait, nationalityID);
        return OpenSystemDialog(CallType.Appli, dialog, callback);
    }

    /// <summary>Starts a dialog of any kind that was built elsewhere.</summary>
    public void CallAppliDialog(Dialog dialog, Dialog.Callback? callback) => StartDialog(CallType.Appli, dialog, callback);

    public SystemDialog CallDefaulSuccesseDialog(string msg, Dialog.Callback? callback = null) =>
        CallAppliDialog(msg, SystemDialog.AppearanceType.Infomation, SystemDialog.ButtonType.Ok, callback);

    public SystemDialog CallDefaultFailureDialog(string msg, Dialog.Callback? callback = null) =>
        CallAppliDialog(msg, SystemDialog.AppearanceType.Warning, SystemDialog.ButtonType.Ok, callback);

    public SystemDialog CallDefaultYesNoDialog(string msg, Dialog.Callback? callback) =>
        CallAppliDialog(msg, SystemDialog.AppearanceType.Confirm, SystemDialog.ButtonType.YesNo, callback);

    /// <summary>Takes the game's dialog away without telling its caller.</summary>
    public void DestroyAppliDialog()
    {
        if (slots[(int)CallType.Appli].Dialog is not { } dialog) return;
        slots[(int)CallType.Appli].Free();
        UpdateModal();
        dialog.Destroy();
    }

    public SceneObject StartUiLimit(string name)
    {
        var found = World.Find(name) ?? throw new KeyNotFoundException($"DialogManager#StartUiLimit not found name=[{name}]");
        StartUiLimit(found);
        return found;
    }

    /// <summary>Leaves one object touchable, or none.</summary>
    public void StartUiLimit(SceneObject? obj)
    {
        if (limit.IsOn) throw new InvalidOperationException("DialogManager#StartUiLimit already limited");
        limit.Start(obj);
        UpdateModal();
    }

    public void EndUiLimit()
    {
        if (!limit.IsOn) throw new InvalidOperationException("DialogManager#EndUiLimit already unlimited");
        limit.End();
        UpdateModal();
    }

    /// <summary>A dialog went without a result, with its level or by somebody else's hand.</summary>
    internal void Forget(Dialog dialog)
    {
        var slot = slots[(int)dialog.CallType];
        if (slot.Dialog != dialog.Object) return;
        slot.Free();
        if (IsAlive) UpdateModal();
    }

    protected override void OnCreate()
    {
        if (!Singleton<DialogManager>.Claim(this)) return;
        objectScreenMaskAppli = World.Add(DialogManagerLayout.ScreenMask("Mask of dialogs"), Object);
        objectScreenMaskSystem = World.Add(DialogManagerLayout.ScreenMask("Mask of system dialogs"), Object);
        objectScreenMaskSystem.Position -= new Vector3(0, 0, SPACE_APPLI_TO_SYSTEM);
        objectScreenMaskDisable = World.Add(DialogManagerLayout.ScreenMask("Mask of the touch limit"), Object);
        objectMarkNetworkAccess = World.Add(DialogManagerLayout.NetworkMark(), Object);
        // Shades stay when the masks go, so that they can fade.
        shadeAppli = AddShade(objectScreenMaskAppli);
        shadeSystem = AddShade(objectScreenMaskSystem);
        limit = new(objectScreenMaskDisable);
        UpdateModal();
        World.LevelLoaded += OnLevelLoaded;
    }

    /// <summary>A list puts its rows back whenever it moves.</summary>
    protected override void OnLateFrame()
    {
        if (limit is { IsOn: true }) limit.Place(isOnlyReason: CountModal == 1);
    }

    protected override void OnDestroy() => World.LevelLoaded -= OnLevelLoaded;

    private Shade AddShade(SceneObject mask) => World.Add(DialogManagerLayout.Shade(mask), Object).Get<Shade>()!;

    private void OnLevelLoaded(string level)
    {
        ForceOffset = default;
        if (limit.IsOn) EndUiLimit();
    }

    private void UpdateModal()
    {
        var isModal = IsModal;
        objectScreenMaskAppli.SetActiveRecursively(isModal);
        objectScreenMaskDisable.SetActiveRecursively(isModal && limit.IsOn);
        objectScreenMaskSystem.SetActiveRecursively(isModal && (IsExistSystemDialog || IsNetworkAccess));
        objectMarkNetworkAccess.SetActiveRecursively(IsNetworkAccess);
        shadeAppli.IsDark = IsExistAppliDialo || (limit.IsOn && isModal);
        shadeSystem.IsDark = IsExistSystemDialog;
        limit.Place(isOnlyReason: CountModal == 1);
    }

    private void StartDialog(CallType type, Dialog dialog, Dialog.Callback? callback)
    {
        var slot = slots[(int)type];
        if (slot.Dialog is { } old)
        {
            Debug.LogWarning($"DialogManager#StartDialog exist old={old.Get<Dialog>()} new={dialog}");
            Debug.LogError($"DialogManager#StartDialog exist type={type}");
            return;
        }
        var mask = type == CallType.System ? objectScreenMaskSystem : objectScreenMaskAppli;
        dialog.CallType = type;
        dialog.Object.SetLayerRecursively(mask.Layer);
        dialog.Object.Position = dialog.Object.Position with { Z = mask.Position.Z - SPACE_MASK_TO_DIALOG };
        dialog.Object.LocalPosition += ForceOffset;
        slot.Take(dialog.Object, callback, World.Focus.Current);
        UpdateModal();
        dialog.callback = OnFinish;
        dialog.Enter();
    }

    private void OnFinish(Dialog dialog, int result)
    {
        // Free before the caller hears of it: his next dialog may take the same slot, and what he opens the keyboard.
        var slot = slots[(int)dialog.CallType];
        var waiting = slot.Free();
        UpdateModal();
        World.Focus.Return(slot.FocusBefore);
        waiting?.Invoke(dialog, result);
    }

    private SystemDialog OpenSystemDialog(CallType type, SystemDialog dialog, Dialog.Callback? callback)
    {
        // Nobody would close a dialog that found no place.
        if (IsExistDialog(type)) dialog.Object.Destroy();
        StartDialog(type, dialog, callback);
        return dialog;
    }
}
