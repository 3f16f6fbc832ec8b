/*
 * Fades the sky by writing one material property between minimum and maximum. Activate and
 * Inactivate only set the direction and the start time through StartFade; OnUpdated then calls
 * Fade each frame until the time is up. A sky that has faded out switches its own object off.
 */
using Engine;

namespace Game.Battle;

/// <summary>The land around the field at one time of day. It fades in and out.</summary>
public sealed class BattleSky : Component
{
    private readonly MaterialValues values = new();

    [Fill] private Drawn3D SkyDomeSprite;
    [Fill] private string fadePropertyName = "_SpriteFade";
    [Fill] private float minimum;
    [Fill] private float maximum = 1;

    private bool isFade;
    private bool isFadeIn;
    private double startTime;

    [Fill]
    public BattleEnvironment BattleTime { get; set; }

    /// <summary>The colour that the field takes under it.</summary>
    [Fill]
    public Color Light { get; set; } = Color.White;

    /// <summary>In seconds.</summary>
    [Fill]
    public float fadeDuration { get; set; } = 3;

    public bool IsActive => SceneObject.ActiveSelf;

    public void Activate()
    {
        SceneObject.SetActive(true);
        StartFade(true);
    }

    public void Inactivate() => StartFade(false);

    protected override void OnCreated() => SkyDomeSprite.MaterialValues = values;

    protected override void OnUpdated()
    {
        if (isFade)
            Fade();
    }

    private void StartFade(bool isIn)
    {
        (isFadeIn, startTime) = (isIn, Stage.Current.Clock.Time);
        Fade();
    }

    private void Fade()
    {
        var way = Math.Clamp((float)(Stage.Current.Clock.Time - startTime) / fadeDuration, 0, 1);
        // Smooths the way so that it starts and stops gently: a quarter of the time gives 0.0625 *
        // 2.5, about 0.16, and a fade out uses the remaining 0.84.
        var eased = way * way * (3 - 2 * way);
        values.Set(fadePropertyName, float.Lerp(minimum, maximum, isFadeIn ? eased : 1 - eased));
        isFade = way < 1;
        // Waits for the end of a fade out, since the object must stay active while it is still
        // visible.
        if (!isFade && !isFadeIn)
            SceneObject.SetActive(false);
    }
}
