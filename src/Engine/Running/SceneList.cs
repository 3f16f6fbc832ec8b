namespace Engine;

/// <summary>The scenes that are open; one of them is active and takes new root objects.</summary>
public sealed class SceneList
{
    private readonly Stage stage;
    private readonly SafeList<Scene> open = [];
    private Scene active;

    internal SceneList(Stage stage)
    {
        this.stage = stage;
        Kept = new Scene("");
        active = new Scene("Start");
        open.Add(Kept);
        open.Add(active);
    }

    /// <summary>Tells the old and the new active scene.</summary>
    public event Action<Scene, Scene>? ActiveChanged;

    public Scene Active
    {
        get => active;
        set
        {
            if (active == value || open.IndexOf(value) < 0)
                return;
            var old = active;
            active = value;
            ActiveChanged?.Invoke(old, value);
        }
    }

    /// <summary>Holds what stays when scenes are replaced.</summary>
    public Scene Kept { get; }

    /// <summary>The open scenes, without the one that holds what is kept.</summary>
    public IEnumerable<Scene> Open => open.Where(scene => scene != Kept);

    /// <summary>Makes a scene live from its root templates; hooks have run when the call returns.</summary>
    /// <param name="name">The scene's name.</param>
    /// <param name="roots">Templates of the root objects; what they refer to in each other becomes the scene's own.</param>
    /// <param name="additive">Whether the other scenes stay; otherwise all go but what is kept, and this one becomes active.</param>
    public Scene Add(string name, IEnumerable<SceneObject> roots, bool additive)
    {
        var scene = new Scene(name);
        var before = active;
        open.Add(scene);
        if (!additive)
        {
            foreach (var old in Open.Where(old => old != scene).ToList())
                Close(old);
            stage.RemoveDestroyed();
        }

        active = scene;
        Copier.CopyRoots([.. roots]);
        if (additive)
            active = before;
        else
            ActiveChanged?.Invoke(before, scene);
        return scene;
    }

    /// <summary>Ends a scene and all in it. If it was active, the one opened last becomes active.</summary>
    public void Remove(Scene scene)
    {
        Close(scene);
        if (scene != active)
            return;
        Active = Open.LastOrDefault() ?? AddEmpty();
    }

    /// <summary>Lets a root object live on when scenes are replaced.</summary>
    public void Keep(SceneObject root)
    {
        if (root.IsDestroyed || root.Parent is not null || Of(root) is not { } scene || scene == Kept)
            return;
        scene.Roots.Remove(root);
        Kept.Roots.Add(root);
        root.RefreshActive();
    }

    public Scene? Find(string name) => Open.FirstOrDefault(scene => scene.Name == name);

    internal Scene? Of(SceneObject part)
    {
        var root = part.Root;
        foreach (var scene in open)
        {
            if (scene.Roots.IndexOf(root) >= 0)
                return scene;
        }

        return null;
    }

    public IEnumerable<SceneObject> AllRoots()
    {
        foreach (var scene in open)
        {
            foreach (var root in scene.Roots)
            {
                if (!root.IsDestroyed)
                    yield return root;
            }
        }
    }

    private Scene AddEmpty()
    {
        var scene = new Scene("");
        open.Add(scene);
        return scene;
    }

    private void Close(Scene scene)
    {
        foreach (var root in scene.Roots)
            root.Destroy();
        open.Remove(scene);
    }
}
