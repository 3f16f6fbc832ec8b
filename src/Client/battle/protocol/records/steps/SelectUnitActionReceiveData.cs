/*
 * Receives the unit that is to act for ActionCode.SelectAction. OnDeserialize reads
 * "action_select" into SelectActionData, which names the owner and the card and lists skill ids
 * along with details of what can be selected.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class SelectUnitActionReceiveData() : ReceiveBaseData(ActionCode.SelectAction)
{
    public SelectActionData? ActionSelect;

    public SelectUnitActionReceiveData(SelectActionData? actionSelect)
        : this() => ActionSelect = actionSelect;

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadObject("action_select", ref ActionSelect);

    /// <summary>The unit whose turn it is, and what it can do.</summary>
    public sealed class SelectActionData : IReceivedRecord
    {
        public int UserId;
        public int CardIndex;
        public int[]? Skills;
        public ActionSKillSelectableData[]? Selectable;

        public SelectActionData()
        {
        }

        /// <summary>
        /// Selectable is not set here and stays null, unlike after a read that contains
        /// "selectable".
        /// </summary>
        public SelectActionData(int userId, int cardIndex, int[]? skills)
        {
            UserId = userId;
            CardIndex = cardIndex;
            Skills = skills;
        }

        /// <summary>
        /// A read that returns true ends the chain, so later keys are skipped in that call.
        /// </summary>
        public bool Deserialize(IJsonReader reader) =>
            reader.Read("user_id", out UserId)
            || reader.Read("card_index", out CardIndex)
            || reader.Read("skills", out Skills)
            || reader.ReadObjectArray("selectable", out Selectable);
    }
}
