using Brannock.Network;
using Engine;
using Game.Const;
using Game.Events;
using Newtonsoft.Json.Linq;
using Requests.Http;

namespace Game.Instruction;

/// <summary>Knows how far the player is in his first lessons.</summary>
public sealed class InstructionManager : SingletonComponent<InstructionManager>
{
    /// <summary>Whether the lessons that run are those of a new player.</summary>
    public bool IsInitialTutorial { get; private set; }

    /// <summary>Whether the game has asked the server in this run which lessons are still to come.</summary>
    public bool IsInitialLoaded { get; set; }

    /// <summary>Begins lessons, and calls back once the server has said which steps they have.</summary>
    public static void StartRequest(int tutorialId, Action? callback, bool isInitialTutorial) =>
        Request(GameUrlBuilder.Tutorial.Start(tutorialId), callback, isInitialTutorial);

    /// <summary>Goes on with lessons that the player has left; see <see cref="StartRequest"/>.</summary>
    public static void ResumeRequest(int tutorialId, Action? callback, bool isInitialTutorial) =>
        Request(GameUrlBuilder.Tutorial.Resume(tutorialId), callback, isInitialTutorial);

    /// <summary>Tells the lessons that run what has happened.</summary>
    public static void DispatchEvent(InstructionEvent instructionEvent)
    {
    }

    /// <summary>Carries the lessons out. Those without steps are over at once, and the menu opens.</summary>
    public void Setup()
    {
        IsInitialTutorial = false;
        GameDatabase.PlayerSettings.FinishTutorial = true;
        GameDatabase.Save();
        GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(StateConst.MENU_STATE));
    }

    private static void Request(string url, Action? callback, bool isInitialTutorial) => NetworkManager.HttpPostJson(url, new JObject(), response =>
    {
        if (!ApiCommonErrorHandler.TryReceive<EmptyPayload>(response, out _, () => Request(url, callback, isInitialTutorial)))
            return;
        if (Instance is { } manager)
            manager.IsInitialTutorial = isInitialTutorial;
        callback?.Invoke();
    });
}
