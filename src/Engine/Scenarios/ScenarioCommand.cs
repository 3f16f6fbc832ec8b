namespace Engine;

/// <summary>One line of a scenario; <see cref="ScenarioBook"/> tells how they are written.</summary>
public abstract record ScenarioCommand
{
    public enum Place
    {
        Left,
        Center,
        Right,
    }

    public enum Height
    {
        Bottom,
        Middle,
        Top,
    }

    public enum Channel
    {
        Music,
        Ambience,
        Sound,
        Voice,
    }

    public ScenarioFileInfo? File { get; init; }

    /// <summary>What has to be loaded before the command runs.</summary>
    public virtual IEnumerable<ScenarioFileInfo> Files => File is { } file ? [file] : [];

    /// <summary>Words that stay until the player taps. Without a speaker they are the narrator's.</summary>
    public sealed record Speech(ScenarioRole? Speaker, ScenarioText Text) : ScenarioCommand
    {
        public ScenarioFileInfo? Voice { get; init; }

        public override IEnumerable<ScenarioFileInfo> Files => Voice is { } voice ? base.Files.Append(voice) : base.Files;
    }

    public sealed record Background : ScenarioCommand;

    public sealed record Show(ScenarioRole Role, Place Where) : ScenarioCommand;

    /// <summary>Without a role, everybody leaves.</summary>
    public sealed record Hide(ScenarioRole? Role) : ScenarioCommand;

    public sealed record MoveWindow(Height To) : ScenarioCommand;

    /// <summary>Without a file, the channel falls silent.</summary>
    public sealed record Play(Channel On) : ScenarioCommand;

    public sealed record Shake : ScenarioCommand;

    /// <summary>The next page stays until the scenario is ended, and touches reach what lies behind it.</summary>
    public sealed record Hold : ScenarioCommand;

    /// <summary>The scenario rests until <see cref="ScenarioPlayer.ResumeScenario"/>.</summary>
    public sealed record Pause : ScenarioCommand;
}
