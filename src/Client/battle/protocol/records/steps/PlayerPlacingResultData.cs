/*
 * Carries one player's outcome of the placing step in both directions between JSON and objects.
 * The outer record holds the placing flag and Sp, and hands the nested parts to their own classes:
 * a summon, revivals, element levels and removal candidates. PlacingCardReceiveData holds one such
 * record per player. The parts are nullable.
 */
using Brannock.Serialization;

namespace Requests;

/// <summary>What a player's placing has come to.</summary>
public sealed class PlayerPlacingResultData : IJsonSerialize
{
    public bool Placing;
    public int Sp;
    public SummonResultData? SummonResult;
    public RevivalResultData[]? RevivalResult;
    public ElementLevelsData? ElementLevels;

    /// <summary>Units that are now marked for removal.</summary>
    public RemoveCandidateData[]? RemoveCandidate;

    public PlayerPlacingResultData()
    {
    }

    /// <summary>
    /// RemoveCandidate has no parameter and stays null for a result built in code.
    /// </summary>
    public PlayerPlacingResultData(bool placing, SummonResultData? summonResult, RevivalResultData[]? revivalResult, ElementLevelsData? elementLevels)
    {
        Placing = placing;
        // Sp is fixed at 5 here, whatever the arguments are. Only Deserialize or a later
        // assignment gives it another value.
        Sp = 5;
        SummonResult = summonResult;
        RevivalResult = revivalResult;
        ElementLevels = elementLevels;
    }

    /// <summary>
    /// Writes five keys. "remove_candidate" is not among them and is handled by Deserialize alone.
    /// </summary>
    public void Serialize(IJsonWriter writer)
    {
        writer.Write("placing", Placing);
        writer.Write("summon_result", SummonResult);
        writer.Write("revival_result", RevivalResult);
        writer.Write("element_levels", ElementLevels);
        writer.Write("sp", Sp);
    }

    /// <summary>
    /// Reads are tried from top to bottom and stop at the first that returns true. The order of
    /// keys here need not match the order in Serialize, as each read names its own key.
    /// </summary>
    public bool Deserialize(IJsonReader reader) =>
        reader.Read("placing", out Placing)
        || reader.Read("sp", out Sp)
        || reader.ReadObject("summon_result", ref SummonResult)
        || reader.ReadObjectArray("revival_result", out RevivalResult)
        || reader.ReadObject("element_levels", ref ElementLevels)
        || reader.ReadObjectArray("remove_candidate", out RemoveCandidate);

    /// <summary>
    /// Pairs the index of the summoned card with its position on the field.
    /// </summary>
    public sealed class SummonResultData : IJsonSerialize
    {
        public int CardIndex;
        public int FieldPosition;

        public SummonResultData()
        {
        }

        public SummonResultData(int cardIndex, int fieldPosition)
        {
            CardIndex = cardIndex;
            FieldPosition = fieldPosition;
        }

        public void Serialize(IJsonWriter writer)
        {
            writer.Write("card_index", CardIndex);
            writer.Write("field_position", FieldPosition);
        }

        public bool Deserialize(IJsonReader reader) => reader.Read("card_index", out CardIndex) || reader.Read("field_position", out FieldPosition);
    }

    /// <summary>
    /// One revival: the revived card, the card given up for it and the cost in Sp. It extends the
    /// pair of indices in PlacingCardSendData.RevivalCardData with that cost.
    /// </summary>
    public sealed class RevivalResultData : IJsonSerialize
    {
        public int CardIndex;

        /// <summary>The card that was given up for it.</summary>
        public int SendCemeteryIndex;

        public int SpCost;

        public RevivalResultData()
        {
        }

        public RevivalResultData(int cardIndex, int sendCemeteryIndex, int spCost)
        {
            CardIndex = cardIndex;
            SendCemeteryIndex = sendCemeteryIndex;
            SpCost = spCost;
        }

        public void Serialize(IJsonWriter writer)
        {
            writer.Write("card_index", CardIndex);
            writer.Write("send_cemetery_index", SendCemeteryIndex);
            writer.Write("sp_cost", SpCost);
        }

        public bool Deserialize(IJsonReader reader) =>
            reader.Read("card_index", out CardIndex)
            || reader.Read("send_cemetery_index", out SendCemeteryIndex)
            || reader.Read("sp_cost", out SpCost);
    }

    /// <summary>
    /// Holds two sets of levels, each a dictionary from an element key to a number. Both may be
    /// null, and they are stored by reference when given to the constructor.
    /// </summary>
    public sealed class ElementLevelsData : IJsonSerialize
    {
        public Dictionary<string, int>? Current;
        public Dictionary<string, int>? Incremenet;

        public ElementLevelsData()
        {
        }

        public ElementLevelsData(Dictionary<string, int>? current, Dictionary<string, int>? incremenet)
        {
            Current = current;
            Incremenet = incremenet;
        }

        public void Serialize(IJsonWriter writer)
        {
            writer.Write("current", Current);
            // The key is spelt the same way in Deserialize. Changing the spelling in one place
            // alone would stop written data from being read back.
            writer.Write("incremenet", Incremenet);
        }

        public bool Deserialize(IJsonReader reader) => reader.Read("current", out Current) || reader.Read("incremenet", out Incremenet);
    }

    /// <summary>
    /// Implements IReceivedRecord rather than IJsonSerialize, so it has no Serialize method.
    /// </summary>
    public sealed class RemoveCandidateData : IReceivedRecord
    {
        public int CardIndex;

        public bool Deserialize(IJsonReader reader) => reader.Read("card_index", out CardIndex);
    }
}
