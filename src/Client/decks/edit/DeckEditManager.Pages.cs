using System.Collections;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Cards;
using Game.UI;

namespace Game.DeckEdit;

/// <content>The ways between the pages, what stands around them, and their dialogs.</content>
public sealed partial class DeckEditManager
{
    [Fill]
    private ScreenManager CardScreenManager;

    /// <summary>Covers the pages while two slots change places.</summary>
    [Fill]
    private SceneObject UIMask;

    [Fill]
    private ButtonBase RightArrows, LeftArrows;

    private ScreenManager? rootScreenManager;
    private IMaskLock? maskLock;

    private ScreenManager Root => rootScreenManager ??= CardScreenManager.RootParentScreenManager()!;

    /// <summary>Tells a long press on a slot that holds something to the callback of its kind.</summary>
    public static void LongTapChecker(LongTapResult longTapResult, Action<UISelectableShield> tapShieldCallback, Action<UISelectableCard> tapCardCallback)
    {
        var held = longTapResult.Hit.Object;
        if (held.Tag == UISelectableShield.ButtonTag && held.Parent?.GetComponent<UISelectableShield>() is { IsEmpty: false } shield)
            tapShieldCallback(shield);
        else if (held.Tag == UISelectableCard.ButtonTag && held.Parent?.GetComponent<UISelectableCard>() is { IsEmpty: false } card)
            tapCardCallback(card);
    }

    /// <summary>The callback of a dialog from which something can be picked.</summary>
    /// <param name="picked">Gets what comes with Yes.</param>
    public static Action<ScreenResultBase> OnPicked(Action<ScreenData> picked) => answer =>
    {
        if (answer.GetDialogResult() is { Result: DialogResult.Yes, Data: { } data })
            picked(data);
    };

    /// <summary>Closes a dialog that is open or was put aside, if it is still there.</summary>
    public static void CloseDialog(ScreenBase? dialogScreen)
    {
        if (dialogScreen.Exists())
            dialogScreen.CloseScreen();
    }

    public bool ChangeCardSelectScreen(CardSelectScreen.InnerData data)
    {
        CardScreenManager.GetComponentBelow<CardSelectScreen>()?.Prepare(data);
        return CardScreenManager.ChangeScreen(nameof(CardSelectScreen), ScreenData.Of((CardSelectScreen.DataKey, data)), ScreenOption.None);
    }

    public bool ChangeDeckEditScreen(DeckEditScreen.InnerData data) =>
        CardScreenManager.ChangeScreen(nameof(DeckEditScreen), ScreenData.Of((DeckEditScreen.DataKey, data)), ScreenOption.None);

    public ScreenBase? CallBeginnerDeckConfirmDialog(Action<ScreenResultBase>? callback) => CallDialog("BeginnerDeckConfirmDialog", callback);

    public ScreenBase? CallCardParameterDialog(int index, List<ICard> cards, bool hideSelectButton, Action<ScreenResultBase>? callback) =>
        CallDialog("CardParameterDialog", callback, ("index", index), ("cards", cards), ("hideSelectButton", hideSelectButton));

    public ScreenBase? CallSelectCardParameterDialog(int index, List<ICard> cards, Action<ScreenResultBase>? callback) =>
        CallDialog("SelectCardParameterDialog", callback, ("index", index), ("cards", cards));

    public ScreenBase? CallShieldParameterDialog(int index, List<IShield> shields, bool hideSelectButton, Action<ScreenResultBase>? callback) =>
        CallDialog("ShieldParameterDialog", callback, ("index", index), ("shields", shields), ("hideSelectButton", hideSelectButton));

    public ScreenBase? CallSelectShieldParameterDialog(int index, List<IShield> shields, Action<ScreenResultBase>? callback) =>
        CallDialog("SelectShieldParameterDialog", callback, ("index", index), ("shields", shields));

    public ScreenBase? CallCardFilterDialog(List<ICard> cards, SortOrder order, CallingScreen callingScreen, Action<ScreenResultBase>? callback) =>
        CallDialog("CardFilterDialog", callback, ("data", cards), ("order", order), ("callingScreen", callingScreen));

    public ScreenBase? CallShieldFilterDialog(List<IShield> shields, SortOrder order, CallingScreen callingScreen, Action<ScreenResultBase>? callback) =>
        CallDialog("ShieldFilterDialog", callback, ("data", shields), ("order", order), ("callingScreen", callingScreen));

    /// <summary>Opens a dialog of the menu over all pages; null when it cannot open.</summary>
    public ScreenBase? CallDialog(string name, Action<ScreenResultBase>? callback, params ReadOnlySpan<(string Key, object? Value)> values) =>
        Root.DisplayDialog(name, ScreenData.Of(values), ScreenOption.OnScreen, callback);

    /// <summary>Shows the ways to the pages beside this one. The footer is there only where nothing is left to save.</summary>
    public void ShowArrows(ScreenBase? screen)
    {
        LeftArrows.Show(screen is DeckEditScreen or CardSelectScreen);
        RightArrows.Show(screen is DeckSelectScreen or DeckEditScreen);
        if (screen is DeckSelectScreen or DeckEditScreen or CardSelectScreen)
            ShowFooter(screen is DeckSelectScreen);
    }

    public void ShowHeader(bool value) => Root.Header?.SceneObject.SetActive(value);

    public void ShowFooter(bool value) => Root.Footer?.SceneObject.SetActive(value);

    public void ShowUIMask(bool value) => UIMask.SetActive(value);

    public void ShowScreenMask() => maskLock ??= UIManager.ShowScreenMask("DeckEditScreenMask");

    public void HideScreenMask()
    {
        UIManager.HideScreenMask(maskLock);
        maskLock = null;
    }

    /// <summary>Leaves as soon as the screen can be changed.</summary>
    public void GoHome()
    {
        StartTask(Leave());

        IEnumerator Leave()
        {
            yield return Wait.Until(() => !Root.IsTransitioning);
            Root.ChangeScreen(Const.ScreenConst.HOME, ScreenOption.None);
        }
    }

    /// <summary>The back key leaves from any page, and the next screen needs its frame.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        HideScreenMask();
        if (!rootScreenManager.Exists())
            return;
        ShowHeader(true);
        ShowFooter(true);
    }

    /// <summary>The scroller has made the edit page, so it is there.</summary>
    private void SetUpPages()
    {
        var scroller = CardScreenManager.Scroller!;
        scroller.OnScreenChangeDetected += (page, _) =>
        {
            ShowArrows(page);

            // It comes when the list has arrived and saves; a tap on it before that would lose the edits.
            ShowFooter(false);
        };
        RightArrows.SetClickCallback(scroller.ScrollToNextScreen);
        LeftArrows.SetClickCallback(scroller.ScrollToPrevScreen);
        LeftArrows.Show(false);
        ShowUIMask(false);
    }
}
