/*
 * Carries a pick to the editor under DataKey, where OnScrollEnterScreen reads it. Type decides
 * whether Index is taken as a card's slot or a shield's.
 */
using System.Diagnostics.CodeAnalysis;
using Game.DeckEdit;

/// <content>What the picker hands back.</content>
public sealed partial class DeckEditScreen
{
    public const string DataKey = "deck_edit_screen_data";

    public class InnerData : HandOver
    {
        public enum RequestType
        {
            None = 0,
            InsertCard = 1,
            InsertShield = 2,
        }

        public RequestType Type { get; init; }

        /// <summary>
        /// GetData casts this very object, so a plain InnerData gives null here and false from
        /// TryGetSelectEventData.
        /// </summary>
        public SelectEventData? GetSelectEventData() => GetData<SelectEventData>();

        public bool TryGetSelectEventData([NotNullWhen(true)] out SelectEventData? data) => (data = GetSelectEventData()) is not null;
    }

    public sealed class SelectEventData : InnerData
    {
        /// <summary>The slot that gets the pick.</summary>
        public int Index { get; init; }
    }
}
