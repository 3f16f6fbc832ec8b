/*
 * Receives the cards opened by the players for ActionCode.InvokeCardOpen. The "card_open_result"
 * object becomes a dictionary with one ConflictPlayerData per string key, and a value in it may be
 * null. The message can also be built in code from two player ids and their results.
 */
using Brannock.Serialization;
using Game.Cards;

namespace Requests;

public sealed class InvokeCardOpenReceiveData() : ReceiveBaseData(ActionCode.InvokeCardOpen)
{
    public Dictionary<string, ConflictPlayerData?>? ConflictResult;

    /// <summary>
    /// ByPlayer pairs each id with its result, so the order matters: first belongs to firstId and
    /// second to secondId.
    /// </summary>
    public InvokeCardOpenReceiveData(int firstId, int secondId, ConflictPlayerData? first, ConflictPlayerData? second)
        : this() => ConflictResult = ByPlayer(firstId, secondId, first, second);

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadDictionary("card_open_result", out ConflictResult);

    /// <summary>The card that a player has opened.</summary>
    public sealed class ConflictPlayerData : IReceivedRecord
    {
        public BattingType Type;
        public int CardIndex;
        public CardCondition CardCondition;
        public Dictionary<string, int>? ChangedVariables;

        public ConflictPlayerData()
        {
        }

        /// <summary>
        /// ChangedVariables is not set here and stays null, so readers of a message built in code
        /// must allow for that.
        /// </summary>
        public ConflictPlayerData(BattingType type, int cardIndex, CardCondition cardCondition)
        {
            Type = type;
            CardIndex = cardIndex;
            CardCondition = cardCondition;
        }

        public bool Deserialize(IJsonReader reader) =>
            reader.Read("type", out Type, false)
            || reader.Read("card_index", out CardIndex)
            || reader.Read("card_condition", out CardCondition, false)
            || reader.Read("changed_variables", out ChangedVariables);
    }
}
