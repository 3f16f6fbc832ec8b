using Game.Instruction;
using Requests.Http;

/// <summary>Starts every battle that the server plays against the player: story, practice, puzzles, lessons and free battles.</summary>
public sealed class SoloBattleConnect
{
    private const int PlayerChoosesDeck = 1;

    /// <summary>Stands for every lesson that comes with a room.</summary>
    private const int RoomTutorialId = 99;

    /// <summary>The battle that was asked for or resumed.</summary>
    public int ScenarioId { get; private set; }

    public void SetCenarioId(int scenarioId) => ScenarioId = scenarioId;

    /// <summary>Asks for a room, and for a deck where the battle has none of its own. The player stays where they are until it begins.</summary>
    /// <param name="scenarioId">The battle.</param>
    /// <param name="onGivenUp">Called when there will be no battle: the request has failed, or the player has chosen no deck.</param>
    public void Connect(int scenarioId, Action? onGivenUp = null)
    {
        ScenarioId = scenarioId;
        new ApiCall(GameUrlBuilder.Room.Solo(scenarioId)) { IsMasked = true, OnFailure = onGivenUp }.Send<CreateSoloReceiveData>(room =>
        {
            if (room.DeckSelect == PlayerChoosesDeck)
                BattleConnectManager.ShowSelectDeckDialog(deckId => Enter(room, deckId), GiveUp);
            else
                Enter(room, 0);
        });

        void GiveUp()
        {
            BattleConnectManager.GiveupRequest(null);
            onGivenUp?.Invoke();
        }
    }

    /// <summary>For developers: the battle with a lesson from the local table.</summary>
    public void TestConnect(int scenarioId, bool isInstructionLoadMaster, int tutorialId)
    {
        if (isInstructionLoadMaster && InstructionManager.Instance is { } lessons && lessons.LoadLocal(tutorialId))
            lessons.Setup();
        Connect(scenarioId);
    }

    /// <summary>A lesson is loaded no earlier: one whose battle does not begin would wait for the next.</summary>
    private static void Enter(CreateSoloReceiveData room, int deckId)
    {
        if (room.Instructions is { } steps)
            InstructionManager.Instance?.Load(RoomTutorialId, steps, false, false);
        BattleConnectManager.Connect(new BattleConnectData(room.RoomId, room.Token, room.BattleType, room.Url, deckId), null, true);
    }
}
