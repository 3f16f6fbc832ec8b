using Brannock.Serialization;

namespace Requests;

/// <summary>Where a battle stands.</summary>
public sealed class BattleRequestData : IJsonSerialize
{
    public int Turn;
    public string? CurrentPhase;
    public string? CurrentStep;

    /// <summary>The phase that the game is to run now.</summary>
    public string? NextPhase;

    /// <summary>The step that the game is to play now; it decides the code of the answer.</summary>
    public string? NextStep;

    public BattleEnvironment Time;

    public BattleRequestData()
    {
    }

    public BattleRequestData(int turn, string? currentPhase, string? currentStep, string? nextPhase, string? nextStep)
    {
        Turn = turn;
        CurrentPhase = currentPhase;
        CurrentStep = currentStep;
        NextPhase = nextPhase;
        NextStep = nextStep;
    }

    public void Serialize(IJsonWriter writer)
    {
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("turn", out Turn)
        || reader.Read("current_phase", out CurrentPhase)
        || reader.Read("current_step", out CurrentStep)
        || reader.Read("next_phase", out NextPhase)
        || reader.Read("next_step", out NextStep)
        || reader.Read("time", out Time, false);
}
