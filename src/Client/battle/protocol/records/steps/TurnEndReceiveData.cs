/*
 * Receives the end of a turn for ActionCode.TurnEnd. TurnEndData holds each player's Sp by string
 * key and a second dictionary for the cards that leave the placing area.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class TurnEndReceiveData() : ReceiveBaseData(ActionCode.TurnEnd)
{
    public TurnEndData? TurnEnd;

    /// <summary>
    /// Wraps each Sp in a PlayerData before ByPlayer assigns it to its id: Sp 3 for firstId and 4
    /// for secondId give two entries. GotoCemetery stays null on this path.
    /// </summary>
    public TurnEndReceiveData(int firstId, int secondId, int firstSp, int secondSp)
        : this() => TurnEnd = new TurnEndData(ByPlayer<PlayerData?>(firstId, secondId, new PlayerData(firstSp), new PlayerData(secondSp)));

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadObject("turn_end", ref TurnEnd);

    public sealed class TurnEndData : IReceivedRecord
    {
        public Dictionary<string, PlayerData?>? Players;

        /// <summary>The cards that go from the placing area to the cemetery.</summary>
        public Dictionary<string, int>? GotoCemetery;

        public TurnEndData()
        {
        }

        public TurnEndData(Dictionary<string, PlayerData?>? players) => Players = players;

        public bool Deserialize(IJsonReader reader) => reader.ReadDictionary("players", out Players) || reader.Read("goto_cemetery", out GotoCemetery);
    }

    public sealed class PlayerData : IReceivedRecord
    {
        public int Sp;

        public PlayerData()
        {
        }

        public PlayerData(int sp) => Sp = sp;

        public bool Deserialize(IJsonReader reader) => reader.Read("sp", out Sp);
    }
}
