using Engine;
using Game.Const;
using Requests.Http;

/// <summary>Finds the way back into a battle that the server still holds, and gives up those that are not to be resumed.</summary>
public sealed class BattleReconnect
{
    private const string QuestionTitle = "System/reconnect_confirm_title";

    private long roomId;
    private BattleType battleType;

    /// <summary>Whether the player has read that their battle is over.</summary>
    public bool HasToldEnd { get; private set; }

    /// <summary>Asks the server for the player's battle, and calls back with whether there is one to go on with.</summary>
    public void TryReconnect(Action<bool> callback)
    {
        var call = new ApiCall(GameUrlBuilder.Room.Current()) { IsMasked = true };
        call.Send<CurrentRoomReceiveData>(room =>
        {
            (roomId, battleType) = (room.RoomId ?? 0, room.BattleType);
            if (room.RoomId is null)
                callback(false);
            else if (room.BattleStatus == CurrentBattleStatus.Ended)
                TellBattleEnded(call.ErrorMessage, () => callback(false));
            else if (room.BattleStatus != CurrentBattleStatus.Battle)
                TellBattleEnded(null, () => GiveUp(() => callback(false)));
            else if (IsExercise(room))
                BattleConnectManager.GiveupRequest(() => callback(false));
            else
                callback(true);
        });
    }

    /// <summary>As <see cref="TryReconnect"/>, but goes back into the battle without asking.</summary>
    public void AutoReconnect(Action<bool>? callback = null) => TryReconnect(exists =>
    {
        callback?.Invoke(exists);
        if (exists)
            ReconnectRoom();
    });

    /// <summary>Asks the player whether to go back into the battle that <see cref="TryReconnect"/> has found, until they have answered.</summary>
    public void ShowReconnectDialog(Action giveupCallback) => BattleDialogs.Ask(QuestionTitle, NameBattle("System/reconnect_confirm_main"), answer =>
    {
        if (answer is null)
            ShowReconnectDialog(giveupCallback);
        else if (answer.Value)
            ReconnectRoom();
        else
            GiveUp(giveupCallback);
    }, isNoDangerous: true);

    public void ReconnectRoom() => ReconnectRoom(roomId);

    public void ReconnectRoom(long roomId)
    {
        this.roomId = roomId;
        var request = new ReconnectSendData { RoomId = roomId, InstantReconnect = ReconnectType.Reload };
        new ApiCall(GameUrlBuilder.Room.Reconnect(), request) { IsMasked = true }.Send<ReconnectReceiveData>(room =>
        {
            BattleConnectManager.Connect(new BattleConnectData(room.RoomId, room.Token, room.BattleType, room.Url), null, true);
            if (BattleConnectManager.IsSolo && room.BattleScenarioId is { } scenarioId)
                BattleConnectManager.Solo.SetCenarioId(scenarioId);
        });
    }

    /// <summary>Its lesson would be missing after a resume, and nothing is lost by beginning it anew.</summary>
    private static bool IsExercise(CurrentRoomReceiveData room) =>
        room is { BattleType: BattleType.Practice } or { BattleType: BattleType.Tutorial, BattleScenarioId: SoloBattle.RepeatTutorial };

    /// <summary>The player may have left it a month ago, so the text begins with what kind of battle it is.</summary>
    private string NameBattle(string term) => $"{BattleTypeNames.Of(battleType)}\n{Localization.Get(term)}".TrimStart();

    /// <param name="reason">Why, and what it has cost the player, if the server says so.</param>
    /// <param name="then">Runs when the player has read it.</param>
    private void TellBattleEnded(string? reason, Action then)
    {
        HasToldEnd = true;
        BattleDialogs.Notice("System/battle_ended_title", $"{NameBattle("System/battle_ended_main")}\n{reason}".TrimEnd(), then);
    }

    private static void GiveUp(Action then) =>
        new ApiCall(GameUrlBuilder.Room.Giveup()).Send(() => BattleDialogs.Notice(QuestionTitle, Localization.Get("System/giveup_main"), then));
}
