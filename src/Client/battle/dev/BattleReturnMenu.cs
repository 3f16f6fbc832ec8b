using Brannock.SceneManagement;
using Engine;

namespace Game.Battle;

/// <summary>Lets a developer's button load the menu's scene, past the game's states.</summary>
public sealed class BattleReturnMenu : Component
{
    public void OnClick() => GameSceneManager.Instance?.ChangeScene("MenuScene", LoadSceneMode.Single);
}
