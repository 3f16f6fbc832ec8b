using Engine;
using Requests.Http;

namespace Game.Instruction;

// The server keeps the steps of a lesson and how far each has got.
public sealed partial class InstructionManager
{
    [Fill]
    private int testTutorialId = 1;

    private InstructionReceiveData States => new() { Instructions = [.. Instruction.InstructionList.Select(step => new InstructionData.ApiSerialize(step))] };

    /// <summary>Begins a lesson on the server, loads its steps and calls back.</summary>
    public static void StartRequest(int tutorialId, Action? callback, bool isInitialTutorial) =>
        RequestSteps(GameUrlBuilder.Tutorial.Start(tutorialId), tutorialId, false, isInitialTutorial, callback);

    /// <summary>Loads a lesson that the player has left, as far as it had got, and calls back.</summary>
    public static void ResumeRequest(int tutorialId, Action? callback, bool isInitialTutorial) =>
        RequestSteps(GameUrlBuilder.Tutorial.Resume(tutorialId), tutorialId, true, isInitialTutorial, callback);

    /// <summary>Asks which lesson the player has begun and not finished.</summary>
    public static void CurrentRequest(Action<int> existsCallback, Action? notExistsCallback) =>
        new ApiCall(GameUrlBuilder.Tutorial.Current()).Send<InstructionCurrentReceiveData>(current =>
        {
            if (current.TutorialId is { } id)
                existsCallback(id);
            else
                notExistsCallback?.Invoke();
        });

    public void StoreRequest(Action? callback) => new ApiCall(GameUrlBuilder.Tutorial.Store(), States).Send(() => callback?.Invoke());

    /// <summary>As <see cref="StoreRequest"/>, but a failure goes unnoticed.</summary>
    public void SaveRequest() => new ApiCall(GameUrlBuilder.Tutorial.Store(), States) { IsQuiet = true }.Send();

    public void StartRequestTest() => StartRequest(testTutorialId, null, false);

    public void ResumeRequestTest() => ResumeRequest(testTutorialId, null, false);

    public void StoreRequestTest() => StoreRequest(null);

    private static void RequestSteps(string url, int tutorialId, bool isResume, bool isInitialTutorial, Action? callback) => new ApiCall(url).Send<Instruction>(lesson =>
    {
        Instance?.Load(tutorialId, lesson.Instructions!, isResume, isInitialTutorial);
        callback?.Invoke();
    }, lesson => lesson.Instructions is not null);

    private void FinishRequest(Action callback) => new ApiCall(GameUrlBuilder.Tutorial.Finish(tutorialId)).Send(callback);
}
