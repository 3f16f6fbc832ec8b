using Brannock.UI;
using Engine;

namespace Game.Cards;

/// <summary>What a card says and what is said of it, which only its owners may read and hear, and who has made it.</summary>
public sealed class Flavor : Component
{
    [Fill]
    public Label FlavorText, CvText;

    /// <summary>Stands in for the text while the player owns no copy.</summary>
    [Fill]
    public Label NotFlavorText;

    [Fill]
    public ButtonBase VoiceButton;

    public void Show(UICardData card, bool isOwned)
    {
        FlavorText.Text = isOwned ? $"{card.Speech}\n{card.Description}".Trim() : "";
        FlavorText.SceneObject.SetActive(isOwned);
        NotFlavorText.SceneObject.SetActive(!isOwned);
        var credits = $"ILLUST:{card.Illustrator}\n{Localization.Get("Detail/Detail_29")}{GameUtility.GetExpansionData(card.ExpansionId)?.Name_JP}";
        CvText.Text = card.Type == CardType.Shield || string.IsNullOrEmpty(card.Cv) ? credits : $"CV       :{card.Cv}\n{credits}";
        VoiceButton.Show(card is { Type: not (CardType.Shield or CardType.Spell), Rarity: > CardRarity.HN });
        VoiceButton.ToggleInteractable(isOwned);
    }
}
