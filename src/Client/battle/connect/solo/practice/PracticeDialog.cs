/*
 * Loads the practices into the list of SoloListDialog, and creates the MorvekScenra instance
 * before the base connects to a confirmed battle.
 */
using Brannock.ScreenManagement;
using Requests.Http;

/// <summary>The list of the practice battles.</summary>
public sealed class PracticeDialog : SoloListDialog
{
    public override void StartLoading(ScreenData screenData) =>
        Load<PracticeIndexReceiveData>(GameUrlBuilder.Practice.Index(), record => record.Practices.Select(entry => new PracticeData(entry)));

    protected override void Begin(SoloListData battle)
    {
        MorvekScenra.CreateInstanceIfNeeded("");
        base.Begin(battle);
    }
}
