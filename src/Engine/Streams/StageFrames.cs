using R3;

namespace Engine;

/// <summary>Lets streams count in frames of the stage.</summary>
internal sealed class StageFrames : FrameProvider
{
    /// <summary>Makes these the frames of all streams that name no others.</summary>
    public static void Install()
    {
        ObservableSystem.DefaultFrameProvider = new StageFrames();
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => Log.Failure("Stream", error));
    }

    public override long GetFrameCount() => Stage.Current.Clock.FrameCount;

    public override void Register(IFrameRunnerWorkItem callback) => Stage.Current.Service<TimerRunner>().Add(callback);
}
