/*
 * Holds one exchange between two cards: a base id and words in two languages for each side.
 * Deserialize fills the private struct, and the properties choose the words by language when they
 * are read.
 */
using Brannock.Serialization;

namespace Game.Master;

/// <summary>What two cards say to each other when they meet in a battle.</summary>
public sealed class MasterDialogueData : MasterDataEntry
{
    private Data data;

    /// <summary>
    /// The dialogue's own id; neither card's id finds the entry.
    /// </summary>
    public override int EntryId => data.DialogueId;

    /// <summary>
    /// A base id is shared by all finishes of a card, so compare it with MasterCardData.BaseId, not
    /// Id.
    /// </summary>
    public int FirstBaseId => data.FirstBaseId;

    public string FirstWords => InLanguage(data.FirstWords, data.FirstWordsEn);

    public int SecondBaseId => data.SecondBaseId;

    public string SecondWords => InLanguage(data.SecondWords, data.SecondWordsEn);

    public override bool Deserialize(IJsonReader reader) =>
        reader.Read("dialogue_id", out data.DialogueId)
        || reader.Read("first_base_id", out data.FirstBaseId)
        || reader.Read("first_words", out data.FirstWords)
        || reader.Read("first_words_en", out data.FirstWordsEn)
        || reader.Read("second_base_id", out data.SecondBaseId)
        || reader.Read("second_words", out data.SecondWords)
        || reader.Read("second_words_en", out data.SecondWordsEn);

    public struct Data
    {
        public int DialogueId;
        public int FirstBaseId;
        public string? FirstWords;
        public string? FirstWordsEn;
        public int SecondBaseId;
        public string? SecondWords;
        public string? SecondWordsEn;
    }
}
