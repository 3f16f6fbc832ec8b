using Engine;
using Game.Cards;
using R3;

namespace Game.Battle;

/// <summary>A player's level in an element, with the points that are not committed yet.</summary>
public sealed class ElementText : Component
{
    [Fill] private Label richText;

    /// <summary>The number's colour while some of it can be taken back.</summary>
    [Fill] private Color addedColor = Color.White;

    public void Initialize(IBattlePlayer player, Element element)
    {
        var level = player.GetElement(element)!;
        var plainColor = richText.Color;
        level.CurrentPoints.Merge(level.AddedPoints).Subscribe(_ =>
        {
            richText.Text = $"{level.TotalPoints}";
            richText.Color = level.AddedPoints.Value > 0 ? addedColor : plainColor;
        }).AddTo(this);
    }
}
