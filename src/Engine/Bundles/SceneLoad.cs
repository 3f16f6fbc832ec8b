namespace Engine;

/// <summary>A scene on its way from an open bundle into the game. It is made beside the frame, and enters when it may.</summary>
public sealed class SceneLoad : IWait
{
    /// <summary>The progress of a scene that is ready to enter.</summary>
    public const float Ready = 0.9f;

    private readonly Stage stage = Stage.Current;
    private readonly AssetLoad? load;
    private readonly bool additive;

    /// <param name="name">The scene's exact name.</param>
    /// <param name="additive">Whether the other scenes stay; see <see cref="SceneList.Add"/>.</param>
    public SceneLoad(string name, bool additive)
    {
        Name = name;
        this.additive = additive;
        load = Bundle.Open.FirstOrDefault(bundle => bundle.Contains(name))?.LoadAsync<SceneTemplate>(name);
        stage.Service<Arrivals>().Post(Advance);
    }

    public string Name { get; }

    /// <summary>Whether the scene enters as soon as it is ready.</summary>
    public bool MayEnter { get; set; } = true;

    /// <summary>Stops at <see cref="Ready"/> until the scene may enter; 1 when it has.</summary>
    public float Progress { get; private set; }

    /// <summary>True once the scene's creation hooks have run, or when there is no such scene.</summary>
    public bool IsDone { get; private set; }

    public bool KeepWaiting => !IsDone;

    /// <summary>The live scene; null before that, and for good when no open bundle has it.</summary>
    public Scene? Scene { get; private set; }

    private void Advance()
    {
        if (load is { IsDone: true })
            Progress = Ready;
        if (load is { IsDone: false } || (load?.Asset is not null && !MayEnter))
        {
            stage.Service<Arrivals>().Post(Advance);
            return;
        }

        if (load?.Asset is SceneTemplate template)
            Scene = stage.Scenes.Add(Name, template.Roots, additive);
        else
            Log.Error($"No open bundle has the scene {Name}");
        Progress = 1;
        IsDone = true;
    }
}
