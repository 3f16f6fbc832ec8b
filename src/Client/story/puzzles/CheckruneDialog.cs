/*
 * Gives Load the address of the puzzle index and a function that wraps each entry in a
 * CheckruneData.
 */
using Brannock.ScreenManagement;
using Requests.Http;

/// <summary>The list of the puzzles.</summary>
public sealed class CheckruneDialog : SoloListDialog
{
    public override void StartLoading(ScreenData screenData) =>
        Load<CheckruneIndexReceiveData>(GameUrlBuilder.Checkrune.Index(), record => record.Checkrunes.Select(entry => new CheckruneData(entry)));
}
