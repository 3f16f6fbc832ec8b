namespace Engine;

/// <summary>Has sizes and places reckoned anew where something has changed.</summary>
public sealed class Layout(Stage stage)
{
    private readonly Stage stage = stage;

    /// <summary>Gives an object, and all that depends on it, its final sizes at once.</summary>
    public static void ForceNow(SceneObject changed) => throw new NotImplementedException();

    /// <summary>The least size that the components of an object ask for.</summary>
    public static float MinSize(SceneObject of, Axis axis) => throw new NotImplementedException();

    /// <summary>The size that the components of an object would like it to have; for the height, at its present width.</summary>
    public static float PreferredSize(SceneObject of, Axis axis) => throw new NotImplementedException();

    public static float FlexibleSize(SceneObject of, Axis axis) => throw new NotImplementedException();
}
