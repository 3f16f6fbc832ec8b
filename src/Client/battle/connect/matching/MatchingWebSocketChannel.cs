using Brannock.Network.WebSocket;
using Brannock.Relay;
using Engine;
using Requests;

/// <summary>The lobby in which players wait for an opponent. All of them are on the one topic.</summary>
public sealed class MatchingWebSocketChannel : WebSocketChannelBase
{
    public const string CHANNEL_NAME = "matching:lobby";
    public const string CHANNEL_ID = "matching";

    public event Action<MatchingResultEventData>? OnMatchingEvent;

    public void SendJoin(MatchingType type) => PushAsync(new MatchingJoinSendData(GameDatabase.Player.OpenID, type));

    /// <summary>What a message means for the player with this id; nothing where it concerns another.</summary>
    internal static MatchingResultEventData? Read(RelayMessage message, string openId)
    {
        if (!message.TryDeserializePayload<MatchingReceiveData>(out var data) || data is null)
            return MatchingResultEventData.Failed(isError: true);
        if (!string.IsNullOrEmpty(data.OpenId) && data.OpenId != openId)
            return null;
        return data.ActionCode switch
        {
            ActionCode.MatchingStarted => MatchingResultEventData.Started(),
            ActionCode.MatchingSuccess => MatchingResultEventData.Success(
                data.RoomId, data.Token ?? "", data.Url ?? "", data.OpponentName is { } name ? (name, data.OpponentPlateId) : null),
            _ => data.OpenId == openId ? MatchingResultEventData.Failed(isError: false) : null,
        };
    }

    protected override void OnChannelJoinError(bool isTimeOut, RelayReply reply)
    {
        // A join that had no answer is repeated by the channel itself.
        if (!isTimeOut)
            WebSocketMessageDispatcher.Add(_ => Report(MatchingResultEventData.Failed(isError: true)), RelayMessage.Create("{}"));
    }

    protected override void OnChannelMessage(RelayMessage message)
    {
        if (Read(message, GameDatabase.Player.OpenID) is { } result)
            Report(result);
    }

    private void Report(MatchingResultEventData result)
    {
        if (result.Status != MatchingStatus.Started)
            Log.Info($"マッチング終了。結果： {result.Status}");
        OnMatchingEvent?.Invoke(result);
    }
}
