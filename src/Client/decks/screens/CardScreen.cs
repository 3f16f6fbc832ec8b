using Brannock.ScreenManagement;
using Engine;
using Game.DeckEdit;
using Game.Instruction;

/// <summary>Deck building: the deck list, the editor and the picker side by side. Nothing can be touched until the picker has its lists.</summary>
public sealed class CardScreen : ScreenBase
{
    [Fill]
    private ScreenManager CardScreenManager;

    [Fill]
    private SceneObject background;

    public static void ShowTutorial(Action<ScreenResultBase>? closed) =>
        UIManager.Instance?.FrontDialogManager?.DisplayDialog("DeckTutorialScreen", null, ScreenOption.OnScreen, closed);

    public override void StartLoading(ScreenData screenData)
    {
        if (GameUtility.HasSafeAreaInsets())
        {
            SetSafeAreaInsets(CardScreenManager.Transform);
            SetSafeAreaInsets(background.Transform);
            CardScreenManager.IsScrollingSafeArea = true;
        }

        InstructionManager.DispatchEvent(new InstructionEvent(InstructionPointType.SceneChangedDefaultDeckSelect));
        DeckEditManager.Instance!.ShowScreenMask();
        FinishLoading();
        if (!GameDatabase.PlayerSettings.FinishDeckTutorial && !GameDatabase.IsExamination)
            ShowTutorial(_ => RememberTutorial());
    }

    public void CallCardSelectScreen() => CardScreenManager.ChangeScreen(nameof(CardSelectScreen), ScreenOption.None);

    private static void RememberTutorial()
    {
        GameDatabase.PlayerSettings.FinishDeckTutorial = true;
        GameDatabase.UpdatePlayer();
    }
}
