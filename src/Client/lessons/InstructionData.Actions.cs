/*
 * Carries out a lesson step according to its InstructionType: StartAction marks it as started and
 * runs its effect, EndAction takes the effect back and marks it as ended. Types without a case of
 * their own go through Offer and Withdraw, which work on buttons, switched objects, layers and HUD
 * objects. Offer notes the old layers and parents in two dictionaries from which Withdraw restores
 * them, so both must run on the same instance. RestoreScene only leads back to a scene and leaves
 * State as it is.
 */
using Brannock.ObjectPool;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Battle;
using Game.Const;
using Game.Events;
using Game.States;
using static Game.Instruction.InstructionType;

namespace Game.Instruction;

// What each type of step does when it starts, and undoes when it ends. The battle may be gone by then.
public sealed partial class InstructionData
{
    public const string LAYER_NAME_OVERAY_MASK = "TutorialOverayMask";

    private const int TutorialSheet = 1;
    private const int PracticeSheet = 2;
    private const int DeckWindow = 1;
    private const int OwnCemeteryWindow = 2;

    /// <summary>
    /// Where each HUD object stood before it was moved to the mask: its parent and its place among
    /// the siblings.
    /// </summary>
    private readonly Dictionary<SceneObject, (SceneObject? Parent, int Place)> tempUIParentList = [];
    /// <summary>
    /// The layer that each lit object had before it was raised.
    /// </summary>
    private readonly Dictionary<SceneObject, string> tempLayerList = [];
    private ArrowObject? arrowObject;

    private static BattleUI? Hud => BattleUI.Instance;

    private static PlayerArea? OwnArea => BattleManager.Instance?.BattleArea.MyArea;

    private static PlayerArea? OtherArea => BattleManager.Instance?.BattleArea.OpponentArea;

    /// <summary>
    /// The ranges rest on the numeric order of InstructionType, so a type inserted within one of
    /// them becomes a button step too.
    /// </summary>
    private bool AllowsButtons => InstructionType is (>= BattleUIUILightUp and <= BattleUIWaterDown) or (>= BattleUIPlacingSet and <= BattleUIPlayerInfoButtonOpponent)
        or (>= BattleUINoCardSetOk and <= BattleUICardRivaivalClose) or BattleUIShieldDetailClose or BattleUIAllParameterShow;

    /// <summary>What the step shows in front of the dark mask, of the field.</summary>
    private SceneObject? LitInField => InstructionType switch
    {
        BattleUIOverayAreaSelf => OwnArea?.TutorialObjs.Area,
        BattleUIOverayAreaOpponent => OtherArea?.TutorialObjs.Area,
        BattleUIOverayShieldSelf => OwnArea?.TutorialObjs.Shield,
        BattleUIOverayShieldOpponent => OtherArea?.TutorialObjs.Shield,
        _ => null,
    };

    /// <summary>The same of the HUD.</summary>
    private SceneObject? LitInHud => InstructionType switch
    {
        BattleUIOverayPlateSelf => OwnArea?.TutorialObjs.Plate,
        BattleUIOverayPlateOpponent => OtherArea?.TutorialObjs.Plate,
        BattleUIOveraySpSelf => OwnArea?.TutorialObjs.Sp,
        BattleUIOveraySpOpponent => OtherArea?.TutorialObjs.Sp,
        BattleUIOverayDeckButtonSelf => OwnArea?.TutorialObjs.DeckButton,
        _ => null,
    };

    /// <summary>What is seen only while the step lasts.</summary>
    private SceneObject? Switched => InstructionType switch
    {
        BattleUIOverayMask => Hud?.TutorialOverayMask,
        BattleUIAreaEffectSelf => OwnArea?.TutorialObjs.TutorialAreaEffect,
        BattleUIAreaEffectOpponent => OtherArea?.TutorialObjs.TutorialAreaEffect,
        _ => null,
    };

    internal void StartAction()
    {
        // Set before the effect runs, because Shutdown calls EndAction only for steps that are in
        // this state.
        State = InstructionState.Started;
        switch (InstructionType)
        {
            case UIDisabled:
                UIManager.Instance?.ChangeButtonMode(UIMode.Secandary, false);
                break;
            case Scenra:
                PlayScenario(GetValueInt(0), GetValueInt(1));
                break;
            case >= ArrowObject1 and <= ArrowObject6:
                ShowArrow();
                break;
            case BattleUIOpenSlideWindow:
                OpenWindow(GetValueInt(0));
                break;
            case BattleUICloseSlideWindow:
                Hud?.HideCardWindow();
                break;
            case SceneBattle:
                GoToBattle(GetValueInt(0));
                break;
            case SceneHome or SceneDefaultDeckSelect:
                GoToScreen();
                break;
            case InstructionSave:
                Manager.StoreRequest(null);
                break;
            case InstructionEnd:
                Manager.End();
                break;
            case InstructionLock:
                // The values are ids of other steps; EndAction unlocks the same ones.
                Array.ForEach(Values, id => Manager.LockInstructionId((int)id));
                break;
            default:
                Offer();
                break;
        }
        // Setup makes this call itself for resumed steps that it does not start again, so they are
        // reported as well.
        Manager.UpdateSkip(InstructionId);
    }

    internal void EndAction()
    {
        switch (InstructionType)
        {
            case UIDisabled:
                UIManager.Instance?.ChangeButtonMode(UIMode.Primary);
                break;
            case Scenra:
                Manager.Scenra?.Starter.EndScenario();
                break;
            case >= ArrowObject1 and <= ArrowObject6:
                arrowObject?.Remove();
                arrowObject = null;
                break;
            case BattlePause:
                // BattlePause has no case in StartAction; its event is sent only when the step
                // ends.
                Manager.DispatchBattlePauseEvent();
                break;
            case BattleUIOpenSlideWindow:
                Hud?.HideCardWindow();
                break;
            case InstructionLock:
                Array.ForEach(Values, id => Manager.UnlockInstructionId((int)id));
                break;
            default:
                // Scene, save and end steps come here too. They have lit and moved nothing, so the
                // dictionaries are empty for them.
                Withdraw();
                break;
        }
        State = InstructionState.Ended;
    }

    /// <summary>Goes back to where this scene step had led before the player left the game.</summary>
    internal void RestoreScene()
    {
        // Null makes GoToBattle resume the running battle instead of starting the scenario anew.
        if (InstructionType == SceneBattle)
            GoToBattle(null);
        else
            GoToScreen();
    }

    /// <param name="scenarioId">None for the battle that the server still holds.</param>
    private static void GoToBattle(int? scenarioId)
    {
        Manager.InBattle = true;
        // The initial tutorial enters its battle through the download state, which is also told
        // whether this is a resume. Later lessons connect directly: with an id to a solo battle,
        // without one by reconnecting.
        if (Manager.IsInitialTutorial)
            GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(StateConst.DOWNLOAD_STATE, DownloadStateData.TutorialBattleDownload(scenarioId, scenarioId is null), true));
        else if (scenarioId is { } id)
            BattleConnectManager.Solo.Connect(id);
        else
            BattleConnectManager.Reconnect.AutoReconnect();
    }

    private static void PlayScenario(int scenarioId, int sheet)
    {
        // Any other sheet leaves IsTutorial as it was.
        if (sheet is TutorialSheet or PracticeSheet)
            MorvekScenraAssetBundleLoader.IsTutorial = sheet == TutorialSheet;
        var name = sheet switch
        {
            TutorialSheet => "チュートリアルシナリオ",
            PracticeSheet => "プラクティスシナリオ",
            _ => "unknown",
        };
        // Has to come before Manager.Scenra is read, which is taken to exist from here on.
        MorvekScenra.CreateInstanceIfNeeded("");
        var player = Manager.Scenra!.Starter;

        // The first lessons bring a skip button of their own.
        if (Manager.IsInitialTutorial)
            player.SetSkipEnabled(false);
        player.StartScenario(scenarioId, name, Manager.InBattle);
    }

    private static void OpenWindow(int window)
    {
        // 1 opens the deck and 2 the player's own cemetery; any other number opens the opponent's
        // cemetery.
        if (window == DeckWindow)
            Hud!.ShowDeckWindow();
        else
            Hud!.ShowCardWindow(CardWindowButtonType.Cemetery, (window == OwnCemeteryWindow ? OwnArea : OtherArea)!.PlayerId);
    }

    private static Transform? ArrowParent(int code) => code switch
    {
        1 => OwnArea?.SlideWindows.Deck?.Transform,
        2 => OwnArea?.SlideWindows.Cemetery.Transform,
        3 => OtherArea?.SlideWindows.Cemetery.Transform,
        4 => Hud?.CenterTopBottom,
        5 => Hud?.FrontTopBottom,
        6 => Hud?.Overay,
        _ => null,
    };

    /// <summary>It keeps its place and size on the screen, even if it stretches with its parent.</summary>
    private static void Move(SceneObject moved, SceneObject? parent)
    {
        // Both are read before SetParent, since a new parent can change them.
        var (size, position) = (moved.Transform.Rect.Size, moved.Transform.Position);
        moved.SetParent(parent, true);
        moved.Transform.SetSize(size);
        moved.Transform.Position = position;
    }

    private void GoToScreen()
    {
        var screen = InstructionType == SceneHome ? "OpeningEndScreen" : "CardScreen";
        Manager.InBattle = false;
        // Out of a battle the way leads through BattleManager.Leave, which gets the screen along
        // with the state to go to; elsewhere the main ScreenManager changes the screen directly.
        if (GameEngine.Instance?.StateManager?.CurrentStateName == StateConst.BATTLE_STATE)
            BattleManager.Leave(screen, StateConst.OPENING_STATE);
        else
            ScreenManager.Main?.ChangeScreen(screen, ScreenOption.None);
    }

    private void ShowArrow()
    {
        // The types share templates in pairs, and the even one of each pair is the arrow in the
        // field.
        var template = InstructionType switch
        {
            ArrowObject1 or ArrowObject2 => Manager.ArrowObjectTemplate,
            ArrowObject3 or ArrowObject4 => Manager.ArrowObjectTemplate2,
            _ => Manager.ArrowObjectTemplate3,
        };
        var isInField = InstructionType is ArrowObject2 or ArrowObject4 or ArrowObject6;
        // ArrowObject4 and ArrowObject6 hang on the sub canvas. The others, ArrowObject2 included,
        // choose their parent by value 7, and a code outside 1 to 6 gives none.
        var parent = InstructionType is ArrowObject4 or ArrowObject6 ? Hud?.SubCanvas : ArrowParent(GetValueInt(7, 0));
        var anchor = (ArrowObject.AnchorState)GetValueInt(6);
        arrowObject = ObjectPoolManager.Instance!.RequestObject<ArrowObject>(template);
        arrowObject.SetUp(GetValue(0), GetValue(1), GetValue(2), GetValue(3), GetValue(4), GetValue(5), anchor, isInField, parent);
    }

    /// <summary>Allows, shows or lights up what the type names.</summary>
    private void Offer()
    {
        // Only button types search for buttons; for the rest the list is empty and the loop does
        // nothing.
        foreach (var (_, button) in AllowsButtons ? Manager.FindButton(InstructionType) : [])
            button.Enable(UIMode.Secandary);
        Switched?.SetActive(true);
        if (LitInField is { } lit)
            RaiseLayers(lit);
        if (LitInHud is { } moved)
        {
            // Noted before Move, which changes both the parent and the place.
            tempUIParentList[moved] = (moved.Parent, moved.SiblingIndex);
            Move(moved, Hud!.TutorialOverayMask);
        }
    }

    private void Withdraw()
    {
        foreach (var (_, button) in AllowsButtons ? Manager.FindButton(InstructionType) : [])
            button.Disable(UIMode.Secandary);
        Switched?.SetActive(false);
        // Objects destroyed since the start, for example along with the battle, are passed over.
        foreach (var (lit, layer) in tempLayerList.Where(entry => entry.Key.Exists()))
            lit.Layer = layer;
        foreach (var (moved, (parent, place)) in tempUIParentList.Where(entry => entry.Key.Exists()))
        {
            Move(moved, parent);
            // Follows Move because the place counts among the children of the parent that it has
            // returned to.
            moved.SiblingIndex = place;
        }
        tempLayerList.Clear();
        tempUIParentList.Clear();
    }

    private void RaiseLayers(SceneObject lit)
    {
        // A tap on what is lit must still turn the page.
        if (lit.GetComponent<TouchArea>() is not null)
            return;

        // The shields belong to their area, and two steps may light both.
        if (lit.Layer != LAYER_NAME_OVERAY_MASK)
            tempLayerList[lit] = lit.Layer;
        // Comes after the old layer is noted. An object already on the mask layer gets no entry,
        // or Withdraw would take the mask layer for its own.
        lit.Layer = LAYER_NAME_OVERAY_MASK;
        // Children are raised one by one, each with its own entry; one with a TouchArea keeps its
        // layer, and so does all below it.
        foreach (var child in lit.Children)
            RaiseLayers(child);
    }
}
