/*
 * Receives the outcome of a battle under the BattleResult action, as a dictionary read from
 * battle_result. The nested ResultData is a separate record of reason and winner, which that
 * dictionary does not hold.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class BattleResultReceiveData() : ReceiveBaseData(ActionCode.BattleResult)
{
    public Dictionary<string, BattleResultData?>? BattleResult;

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadDictionary("battle_result", out BattleResult);

    public sealed class ResultData : IReceivedRecord
    {
        public BattleReasonType Reason;
        public int WinnerUserId;

        public bool Deserialize(IJsonReader reader) => reader.Read("reason", out Reason, false) || reader.Read("winner_user_id", out WinnerUserId);
    }
}
