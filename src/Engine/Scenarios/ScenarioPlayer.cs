using System.Collections;
using static Engine.ScenarioCommand;

namespace Engine;

/// <summary>Plays the scenarios of a <see cref="ScenarioBook"/>, one at a time. What is missing is logged and left out, so every scenario ends.</summary>
public sealed class ScenarioPlayer : Component
{
    private readonly Dictionary<string, string> parameters = [];
    private readonly Dictionary<ScenarioFileInfo, ScenarioFile?> files = [];

    [Fill] private ScenarioView view = null!;

    private ScenarioBook? book;
    private Routine? playing;
    private bool isPaused;

    [Fill]
    public ScenarioSound Sound { get; set; } = null!;

    /// <summary>Asked in order, once for each file, until one has it.</summary>
    public List<Func<ScenarioFileInfo, ScenarioFile?>> FindFile { get; } = [];

    /// <summary>The player has read a page. It carries the page's number in its scenario, from 1.</summary>
    public EventList<int> PageEnded { get; } = new();

    /// <summary>Whether no scenario plays or waits for the book.</summary>
    public bool IsEndScenario => playing is not { IsDone: false };

    /// <summary>Whether the page stays, however often it is tapped, while the player acts behind it.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>Takes the scenarios. One that was started before waits for this.</summary>
    public void Boot(ScenarioBook scenarios) => book = scenarios;

    /// <summary>Sets what "{name}" stands for in pages. It never acts as markup.</summary>
    public void SetParameter(string name, string value) => parameters[name] = value;

    /// <summary>Plays a scenario in place of the present one. Its music goes on after its end, until <see cref="Sound"/> is stopped.</summary>
    public void StartScenario(string key)
    {
        playing?.Stop();
        IsHeld = false;
        playing = StartTask(Play(key));
    }

    public void EndScenario()
    {
        playing?.Stop();
        playing = null;
        view.Close();
    }

    /// <summary>Does what a tap on the page does.</summary>
    public void TurnPage() => view.TurnPage();

    /// <summary>Goes on after "@pause".</summary>
    public void ResumeScenario() => isPaused = false;

    protected internal override void OnDestroyed()
    {
        foreach (var file in files.Values)
            file?.Unload();
    }

    private IEnumerator Play(string key)
    {
        yield return Wait.Until(() => book is not null);
        if (!book!.Scenarios.TryGetValue(key, out var commands))
        {
            Log.Error($"There is no scenario \"{key}\".");
            commands = [];
        }

        yield return Wait.All([.. commands.SelectMany(command => command.Files).Distinct().Select(Load)]);
        if (commands.Count > 0)
            view.Open(keepsBackground: commands[0] is ScenarioCommand.Background);
        var page = 0;
        foreach (var command in commands)
        {
            yield return Perform(command, command.File is { } info ? files[info] : null);
            if (command is not Speech)
                continue;
            PageEnded.Raise(++page);

            // A listener may have ended this scenario, which takes effect at the next wait.
            yield return null;
        }

        view.Close();
    }

    private Routine? Load(ScenarioFileInfo info)
    {
        if (!files.TryGetValue(info, out var file))
            files[info] = file = FindFile.Select(find => find(info)).FirstOrDefault(found => found is not null);
        if (file is null)
            Complain();
        return file is { IsLoadEnd: false } ? StartTask(file.LoadAsync(() => { }, Complain)) : null;

        void Complain() => Log.Error($"The scenario file {info.FileName} cannot be loaded.");
    }

    private IEnumerator Perform(ScenarioCommand command, ScenarioFile? file)
    {
        switch (command)
        {
            case Speech page:
                if (page.Voice is { } voice)
                    Sound.Play(Channel.Voice, files[voice]?.Sound);
                yield return view.Tell(page.Speaker, file?.Texture, Fill(page.Text.Current));
                break;
            case ScenarioCommand.Background:
                yield return view.ShowBackground(file?.Texture);
                break;
            case Show show:
                view.Show(show.Role, show.Where, file?.Texture);
                break;
            case Hide hide:
                view.Hide(hide.Role);
                break;
            case MoveWindow move:
                view.MoveWindow(move.To);
                break;
            case ScenarioCommand.Play play:
                Sound.Play(play.On, file?.Sound);
                break;
            case Shake:
                view.Shake();
                break;
            case Hold:
                IsHeld = true;
                view.LetTouchesThrough();
                break;
            case Pause:
                isPaused = true;
                yield return Wait.While(() => isPaused);
                break;
        }
    }

    private string Fill(string text) =>
        parameters.Aggregate(text, (filled, parameter) => filled.Replace($"{{{parameter.Key}}}", Label.EscapeName(parameter.Value), StringComparison.Ordinal));
}
