using System.Numerics;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using R3;

namespace Game.Cards;

/// <summary>
/// Shows one entry of a list at a time, beginning with that of "index"; the player turns the pages and may pick one, unless "hideSelectButton" is set.
/// It appears once the first picture has come, and answers with a <see cref="DialogResultData"/>.
/// </summary>
public abstract class ParameterDialogBase : ScreenBase
{
    private const float CARD_FADEOUT_DURATION = 0.1f;

    [Fill]
    public ScrollView ScrollRect;

    [Fill]
    public CardDetailCardMaster CardDisplayController;

    [Fill]
    public SkillDisplayController SkillDisplayController;

    [Fill]
    public ButtonBase PrevButton, NextButton, CloseButton;

    [Fill]
    public ButtonBase? SelectButton, Background;

    /// <summary>Fades while a page is turned.</summary>
    [Fill]
    public OpacityGroup? CardCanvasGroup;

    protected readonly ObservableValue<int> index = new(0);

    protected bool hideSelectButton;

    private Tween? fading;

    public abstract int MaxCount { get; }

    public override void StartLoading(ScreenData screenData)
    {
        index.Value = screenData.GetValue<int>("index");
        hideSelectButton = screenData.GetValue<bool>("hideSelectButton");
        CloseButton.SetClickCallback(Cancel);
        Background?.SetClickCallback(Cancel);
        SelectButton?.Hide(hideSelectButton);
        SelectButton?.SetClickCallback(onSelectClicked);
        PrevButton.Show(MaxCount > 1);
        PrevButton.SetClickCallback(onPrev);
        NextButton.Show(MaxCount > 1);
        NextButton.SetClickCallback(onNext);
        index.Skip(1).Subscribe(_ => TurnPage()).AddTo(this);
        updateDisplay(FinishLoading);
    }

    public void Close(DialogResult result, ScreenData? data)
    {
        screenCallback?.Invoke(new DialogResultData(result, data));
        if (result == DialogResult.Yes)
            SetPopupType(PopupType.None);
        CloseScreen();
    }

    protected override void OnBack() => Close(DialogResult.None, null);

    /// <summary>Shows the present entry, and calls back when its picture has come.</summary>
    protected abstract void updateDisplay(Action? callback);

    protected abstract void onSelectClicked();

    protected void onPrev() => index.Value = (index.Value + MaxCount - 1) % MaxCount;

    protected void onNext() => index.Value = (index.Value + 1) % MaxCount;

    private void Cancel() => Close(DialogResult.None, null);

    private void TurnPage()
    {
        ScrollRect.NormalizedPosition = Vector2.One;
        if (CardCanvasGroup is not { } page)
        {
            updateDisplay(null);
            return;
        }

        // Until the page has turned, the select button still stands for the entry before.
        SelectButton?.Disable();
        fading?.Kill();
        fading = page.FadeTo(0, CARD_FADEOUT_DURATION).OnEnd(() =>
        {
            SelectButton?.Enable();
            updateDisplay(null);
            page.Opacity = 1;
        });
    }
}
