using System.Collections;
using System.Numerics;
using static Engine.ScenarioCommand;

namespace Engine;

/// <summary>What is seen of a scenario: a background, up to three figures, and a window in which the words run in. It takes all touches while it is open.</summary>
public sealed class ScenarioView : Component, IPointerClickHandler
{
    private const float FadeSeconds = 0.3f;
    private const float BackgroundSeconds = 0.6f;
    private const float ShakeWidth = 14;

    private readonly ScenarioRole?[] standing = new ScenarioRole?[Enum.GetValues<Place>().Length];

    [Fill] private OpacityGroup whole = null!;

    /// <summary>Holds backgrounds and figures.</summary>
    [Fill] private Transform scenery = null!;

    /// <summary>Lies below <see cref="background"/>, which fades in over it.</summary>
    [Fill] private RawPicture oldBackground = null!;

    [Fill] private RawPicture background = null!;

    /// <summary>From the left to the right.</summary>
    [Fill] private RawPicture[] figures = [];

    [Fill] private Color listenerColor = Color.White;
    [Fill] private OpacityGroup window = null!;

    /// <summary>The window's distance from the lower or the upper edge.</summary>
    [Fill] private float bottomMargin, topMargin;

    /// <summary>How high the window is at least at the upper edge, to cut nothing behind it in half.</summary>
    [Fill] private float leastTopHeight;

    [Fill] private SceneObject namePlate = null!;
    [Fill] private Label speakerName = null!, words = null!;
    [Fill] private Color speechColor = Color.White, narrationColor = Color.White;

    /// <summary>Shows the face of a speaker whose figure is not there.</summary>
    [Fill] private SceneObject portrait = null!;

    [Fill] private RawPicture face = null!;

    /// <summary>Says that the page is complete.</summary>
    [Fill] private SceneObject nextMark = null!;

    /// <summary>How long a line of the window takes to run in, so that narrow and wide letters read alike.</summary>
    [Fill] private float secondsPerLine = 0.5f;

    private float fullHeight;
    private float leastHeight;
    private bool isTapped;

    public void PointerClick(PointerEvent pointer) => isTapped = true;

    /// <summary>A key turns the page, where a tap could.</summary>
    internal void TurnPage() => isTapped |= whole.TakesTouches;

    /// <summary>Begins with an empty stage; a background that is still there stays until the next one covers it.</summary>
    internal void Open(bool keepsBackground)
    {
        if (!SceneObject.ActiveSelf || !keepsBackground)
            background.Color = oldBackground.Color = Color.Clear;
        SceneObject.SetActive(true);
        Tween.KillAll(whole);
        (whole.Opacity, whole.TakesTouches) = (1, true);
        Array.Clear(standing);
        foreach (var figure in figures)
        {
            Tween.KillAll(figure);
            figure.Color = Color.Clear;
        }

        Tween.KillAll(window);
        window.Opacity = 0;
        nextMark.SetActive(false);
        MoveWindow(Height.Bottom);
    }

    /// <summary>From now on no page can be tapped away.</summary>
    internal void LetTouchesThrough() => whole.TakesTouches = false;

    internal void Close()
    {
        LetTouchesThrough();
        Tween.KillAll(whole);
        whole.FadeTo(0, FadeSeconds).OnEnd(() => SceneObject.SetActive(false));
    }

    internal Tween ShowBackground(Texture? picture)
    {
        Tween.KillAll(background);
        (oldBackground.Texture, oldBackground.UvArea, oldBackground.Color) = (background.Texture, background.UvArea, picture is null ? Color.Clear : background.Color);
        window.FadeTo(0, FadeSeconds);
        if (picture is null)
            return background.FadeTo(0, BackgroundSeconds);
        (background.Texture, background.Color) = (picture, Color.White.WithAlpha(0));
        Cover(background);
        return background.FadeTo(1, BackgroundSeconds).OnEnd(() => oldBackground.Color = Color.Clear);
    }

    internal void Show(ScenarioRole role, Place place, Texture? picture)
    {
        Hide(role);
        standing[(int)place] = picture is null ? null : role;
        var figure = figures[(int)place];
        (figure.Texture, figure.Color) = (picture, Color.White.WithAlpha(0));
        Tint(figure, picture is null ? Color.Clear : Color.White);
    }

    /// <param name="role">Null for everybody.</param>
    internal void Hide(ScenarioRole? role)
    {
        for (var place = 0; place < standing.Length; place++)
        {
            if (role is not null && standing[place] != role)
                continue;
            standing[place] = null;
            Tint(figures[place], figures[place].Color.WithAlpha(0));
        }
    }

    internal void MoveWindow(Height height)
    {
        var (place, y) = (window.Transform, (int)height / 2f);
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (place.AnchorMin with { Y = y }, place.AnchorMax with { Y = y }, place.Pivot with { Y = y });
        place.AnchoredPosition = place.AnchoredPosition with { Y = height == Height.Top ? -topMargin : height == Height.Bottom ? bottomMargin : 0 };
        leastHeight = height == Height.Top ? leastTopHeight : height == Height.Bottom ? fullHeight : 0;
    }

    internal void Shake()
    {
        Tween.KillAll(scenery, true);
        scenery.MoveAnchoredXTo(ShakeWidth, 0.05f).BackAndForth(8);
    }

    /// <summary>A task that ends when the player has read the page. A tap completes the words, and the next one goes on.</summary>
    internal IEnumerator Tell(ScenarioRole? speaker, Texture? picture, string text)
    {
        Present(speaker, picture);
        (words.Text, words.Color) = (text, speaker is null ? narrationColor : speechColor);
        FitWindow();
        nextMark.SetActive(false);
        Tween.KillAll(window);
        window.FadeTo(1, FadeSeconds);

        var (start, seconds) = (Stage.Current.Clock.Time, secondsPerLine * Math.Max(words.PreferredWidth / words.Transform.Rect.Width, words.LineCount - 1));
        for (isTapped = false; !isTapped && Stage.Current.Clock.Time < start + seconds;)
        {
            words.ShownPart = (float)(Stage.Current.Clock.Time - start) / seconds;
            yield return null;
        }

        words.ShownPart = 1;
        nextMark.SetActive(whole.TakesTouches);
        isTapped = false;
        yield return Wait.Until(() => isTapped);
        nextMark.SetActive(false);
    }

    protected internal override void OnCreated() => fullHeight = window.Transform.SizeDelta.Y;

    protected internal override void OnUpdated() => Cover(background);

    /// <summary>Cuts a picture so that it fills its rectangle undistorted.</summary>
    private static void Cover(RawPicture picture)
    {
        if (!picture.Texture.Exists())
            return;
        var scale = picture.Transform.Rect.Size / new Vector2(picture.Texture.Width, picture.Texture.Height);
        var part = scale / Math.Max(scale.X, scale.Y);
        picture.UvArea = new Rect((1 - part.X) / 2, (1 - part.Y) / 2, part.X, part.Y);
    }

    private static void Tint(RawPicture figure, Color color)
    {
        Tween.KillAll(figure);
        figure.ColorTo(color, FadeSeconds);
    }

    /// <summary>Away from the lower edge the window may hide what it speaks of, so it is no higher than its words.</summary>
    private void FitWindow()
    {
        var neededHeight = words.PreferredHeight - words.Transform.SizeDelta.Y;
        window.Transform.SizeDelta = window.Transform.SizeDelta with { Y = Math.Clamp(neededHeight, leastHeight, fullHeight) };
    }

    /// <summary>Who speaks steps to the front and into the light.</summary>
    private void Present(ScenarioRole? speaker, Texture? picture)
    {
        namePlate.SetActive(speaker is not null);
        speakerName.Text = speaker?.Name.Current ?? "";
        portrait.SetActive(picture is not null && !standing.Contains(speaker));
        face.Texture = picture;
        for (var place = 0; place < standing.Length; place++)
        {
            if (standing[place] is null)
                continue;
            Tint(figures[place], speaker is null || standing[place] == speaker ? Color.White : listenerColor);
            if (standing[place] == speaker)
                figures[place].SceneObject.MoveToFront();
        }
    }
}
