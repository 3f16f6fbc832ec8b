/*
 * Defines the request with which the picker is opened: a type that decides which tabs are open to
 * the player and, in the derived SelectEventData, the slot waiting for the pick.
 */
using System.Diagnostics.CodeAnalysis;
using Game.DeckEdit;

/// <content>What the picker is opened for.</content>
public sealed partial class CardSelectScreen
{
    public const string DataKey = "card_select_screen_data";

    public class InnerData : HandOver
    {
        public enum RequestType
        {
            None = 0,
            SelectAny = 1,
            SelectCard = 2,
            SelectShield = 3,
        }

        public RequestType Type { get; init; }

        /// <summary>
        /// False when the hand-over yields no slot data.
        /// </summary>
        public bool TryGetSelectEventData([NotNullWhen(true)] out SelectEventData? data) => (data = GetData<SelectEventData>()) is not null;
    }

    public sealed class SelectEventData : InnerData
    {
        /// <summary>The slot that the pick is to fill.</summary>
        public int Index { get; init; }
    }
}
