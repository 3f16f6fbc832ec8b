using System.Numerics;

namespace Engine.Tests;

/// <summary>A screen on which one canvas unit is one pixel, with a player's hand. Places are given from the middle of the window.</summary>
public sealed class ControlScreen
{
    private readonly SteppedTime time = new();
    private readonly List<string> heard = [];

    public ControlScreen()
    {
        Stage = new Stage(time);
        new SceneObject("Camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        Canvas = new SceneObject("Canvas");
        Canvas.AddComponent<Canvas>();
    }

    public Stage Stage { get; }

    public SceneObject Canvas { get; }

    /// <summary>What has been said since the last look.</summary>
    public string Heard
    {
        get
        {
            var all = string.Join(", ", heard);
            heard.Clear();
            return all;
        }
    }

    public void Say(string what) => heard.Add(what);

    public SceneObject Make(string name, SceneObject? parent = null, float x = 0, float y = 0, float width = 100, float height = 50)
    {
        var made = new SceneObject(name, parent ?? Canvas);
        made.Transform.IsRect = true;
        made.Transform.SizeDelta = new Vector2(width, height);
        made.Transform.AnchoredPosition = new Vector2(x, y);
        return made;
    }

    /// <inheritdoc cref="Hand.Play"/>
    public void Play(string script) => Hand.Play(script, Frame);

    public void Wait(float seconds) => Hand.Wait(seconds, Frame);

    private void Frame()
    {
        time.Advance(TimeSpan.FromSeconds(1 / 60.0));
        Stage.Frame();
    }
}
