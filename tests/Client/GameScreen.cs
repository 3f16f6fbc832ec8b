using System.Numerics;
using Brannock.UI;
using Engine;
using Engine.Tests;

namespace Client.Tests;

/// <summary>A stage with templates and a player's hand, in a window that nobody sees.</summary>
internal sealed class GameScreen : IDisposable
{
    private readonly SteppedStage stage = new();

    private readonly GameTemplates templates = new();

    public SteppedStage Stepped => stage;

    public GameTemplates Templates => templates;

    /// <summary>The game's server, where a test has one: time passes only while nothing is on its way, so that no limit runs out by itself.</summary>
    public LocalServer? Server { get; private set; }

    public void Dispose()
    {
        stage.Dispose();
        Server?.Dispose();
    }

    public LocalServer StartServer(string? content = null) => Server = new LocalServer(stage.Time, content);

    /// <summary>Makes a living copy of a template.</summary>
    public SceneObject Make(string template) => templates.Get<SceneObject>(template).Copy();

    /// <summary>Runs as many frames as fit into the time; one at least.</summary>
    public void Run(double seconds = 0)
    {
        for (var frame = 0; frame == 0 || frame < seconds * 60; frame++)
        {
            SpinWait.SpinUntil(() => Server?.IsAtRest ?? Background.Count == 0, TimeSpan.FromSeconds(10));
            stage.Time.Advance(TimeSpan.FromSeconds(1 / 60.0));
            Stage.Current.Frame();
        }
    }

    /// <inheritdoc cref="Hand.Play"/>
    public void Play(string script) => Hand.Play(script, () => Run());

    /// <summary>Where a part of an object is on the window, counted from its lower left corner.</summary>
    public static Vector2 PixelOf(SceneObject target, float x = 0.5f, float y = 0.5f)
    {
        var canvas = target.GetComponentAbove<Canvas>()!;
        var rect = target.Transform.Rect;
        var point = canvas.Transform.ToLocal(target.Transform.ToWorld(new Vector3(rect.Min + rect.Size * new Vector2(x, y), 0)));
        return canvas.ToScreen(new Vector2(point.X, point.Y));
    }

    /// <summary>Clicks on the middle of an object, whatever lies over it.</summary>
    public void Click(SceneObject target) => Click(PixelOf(target));

    public void Click(Vector2 pixel)
    {
        // From elsewhere, since a second click at once would count as a part of the first.
        Stage.Current.Service<InputQueue>().Post(new InputEvent(InputKind.PointerMove));
        Stage.Current.Service<InputQueue>().Post(new InputEvent(InputKind.PointerDown, pixel));
        Stage.Current.Service<InputQueue>().Post(new InputEvent(InputKind.PointerUp, pixel));
        Run();
    }

    /// <summary>Whether a touch on the middle of an object would meet it, and find its controls on.</summary>
    public bool IsInReach(SceneObject target)
    {
        var (pointer, pixel) = (Stage.Current.Service<PointerSystem>(), PixelOf(target));
        if (pointer.Ignores(pixel) || target.GetComponentAbove<ButtonBase>() is { IsUnread: true })
            return false;
        var hit = pointer.HitAll(pixel).FirstOrDefault().Object;
        while (hit is not null && hit != target)
            hit = hit.Parent;
        return hit == target && OpacityGroup.EnablesControls(target);
    }

    public void Press(Key key)
    {
        Stage.Current.Service<InputQueue>().Post(new InputEvent(InputKind.KeyDown, Key: key));
        Stage.Current.Service<InputQueue>().Post(new InputEvent(InputKind.KeyUp, Key: key));
        Run();
    }
}
