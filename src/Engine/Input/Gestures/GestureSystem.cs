namespace Engine;

/// <summary>Feeds gestures with what the mouse does, as one touch.</summary>
public sealed class GestureSystem(Stage stage)
{
    private readonly List<Gesture> gestures = [];

    public Stage Stage { get; } = stage;

    /// <summary>
    /// Is asked for each object under a new touch, from the front to the back: true keeps gestures from whatever lies behind, false lets them through,
    /// null leaves it to the rule: a canvas's graphics keep a touch from gestures that are bound to objects behind.
    /// </summary>
    public Func<SceneObject, bool?>? Captures { get; set; }

    public void Add(Gesture gesture) => gestures.Add(gesture);

    public bool Remove(Gesture gesture) => gestures.Remove(gesture);
}
