using System.Numerics;
using Brannock.Extensions;
using Engine;

namespace Brannock.UI;

/// <summary>Counts the wins up to a promotion, or the losses down to a demotion, a cell for each.</summary>
public sealed class RankGauge : Component
{
    public const float GAUGE_WIDTH = 20;
    public const float GAUGE_HEIGHT = 178;

    private const float StartDelay = 1.5f;
    private const float SecondsPerCell = 1;

    [Fill]
    private RankGaugeType rankGaugeType;

    [Fill]
    private ScaleMark scaleMark;

    [Fill]
    private Picture gaugeImage;

    /// <summary>The bright mark at the moving end of the bar.</summary>
    [Fill]
    private Transform shineGauge;

    /// <summary>Layers of glow that grow with the bar, each by its factor.</summary>
    [Fill]
    private List<Transform> bloomTransform = [];

    [Fill]
    private List<float> bloomHeightFactor = [];

    [Fill]
    private float bloomHeight = GAUGE_HEIGHT;

    private Action? completeAction;
    private float cellHeight;
    private int beforeValue;
    private int currentValue;

    /// <summary>How far the bar is filled.</summary>
    public float GaugeHeight
    {
        get;
        set
        {
            field = value;
            gaugeImage.Transform.SetSizeY(value);
            shineGauge.SceneObject.SetActive(value != 0);
            shineGauge.AnchoredPosition = new Vector2(0, rankGaugeType == RankGaugeType.WIN ? value : -value);
            if (bloomTransform.Count != bloomHeightFactor.Count)
                return;
            for (var i = 0; i < bloomTransform.Count; i++)
                bloomTransform[i].SetSizeY(bloomHeight * bloomHeightFactor[i] * value / GAUGE_HEIGHT);
        }
    }

    /// <summary>Shows the value before, of at least one cell; <see cref="Run"/> goes on to the current one.</summary>
    public void Setup(int beforeValue, int currentValue, int cell, Action? onComplete)
    {
        this.beforeValue = beforeValue;
        this.currentValue = currentValue;
        completeAction = onComplete;
        cellHeight = GAUGE_HEIGHT / cell;
        GaugeHeight = cellHeight * beforeValue;
        scaleMark.Setup(cell, rankGaugeType, new Vector2(GAUGE_WIDTH, GAUGE_HEIGHT));
    }

    public void Run()
    {
        if (beforeValue == currentValue)
        {
            completeAction?.Invoke();
            return;
        }

        var seconds = Math.Abs(currentValue - beforeValue) * SecondsPerCell;
        Tween.To(this, static gauge => gauge.GaugeHeight, static (gauge, height) => gauge.GaugeHeight = height, cellHeight * currentValue, seconds)
            .Eased(Ease.SineOut).Delayed(StartDelay).OnEnd(() => completeAction?.Invoke());
    }
}
