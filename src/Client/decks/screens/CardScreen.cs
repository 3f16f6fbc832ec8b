using Brannock.ScreenManagement;
using Engine;
using Game.DeckEdit;
using Game.Instruction;

/// <summary>Deck building: the deck list, the editor and the picker side by side. Nothing can be touched until the picker has its lists.</summary>
public sealed class CardScreen : ScreenBase
{
    public const string Tutorial = "DeckTutorialScreen";

    [Fill]
    private ScreenManager CardScreenManager;

    [Fill]
    private SceneObject background;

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
        SimpleTutorialScreen.ShowOnce(Tutorial, GameDatabase.PlayerSettings.FinishDeckTutorial, _ => GameDatabase.PlayerSettings.FinishDeckTutorial = true);
    }

    public void CallCardSelectScreen() => CardScreenManager.ChangeScreen(nameof(CardSelectScreen), ScreenOption.None);
}
