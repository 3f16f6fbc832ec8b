/*
 * Spreads the marks it already holds evenly along a gauge's height and hides the rest.
 */
using System.Numerics;
using Engine;

namespace Brannock.UI;

/// <summary>The tick marks that divide a rank gauge into cells.</summary>
public sealed class ScaleMark : Component
{
    [Fill]
    private List<Transform> scales = [];

    public void Setup(int cell, RankGaugeType rankGaugeType, Vector2 gaugeSize)
    {
        for (var i = 0; i < scales.Count; i++)
        {
            // Four cells need three marks, at -25, 0 and 25 for height 100; with one cell or fewer
            // none shows.
            var isShown = i < cell - 1;
            scales[i].SceneObject.SetActive(isShown);
            if (isShown)
                scales[i].AnchoredPosition = new Vector2(0, gaugeSize.Y / cell * (i + 1) - gaugeSize.Y * 0.5f);
        }
    }
}
