/*
 * Lists what the places of a ranking earn, with the rules text beside it. A caller wraps the
 * ranking's id and rewards in a RegulationStateData and opens the screen with its ScreenData;
 * StartLoading reads them back under the same key and clones one row for each band. Nothing is
 * fetched, so loading finishes within that same call.
 */
using Brannock.ScreenManagement;
using Brannock.StateManagement;
using Engine;
using Requests.Http;

/// <summary>What each place of a ranking earns, and its rules. It is told both by a <see cref="RegulationStateData"/>.</summary>
public sealed class RankingRegulationDialog : ScreenBase
{
    [Fill]
    private SceneObject parent;

    [Fill]
    private Label descText;

    [Fill]
    private RankingRegulationReward reward1Template;

    [Fill]
    private RankingRegulationReward reward2Template;

    [Fill]
    private RankingRegulationReward reward3Template;

    [Fill]
    private RankingRegulationReward reward4Template;

    public override void StartLoading(ScreenData screenData)
    {
        // The pattern also asks for Rewards that are not null: without them neither the rows nor
        // the rules text are set, yet the screen still finishes loading.
        if (screenData.GetValue<RegulationStateData>("RegulationStateData") is { Rewards: { } bands } stateData)
        {
            foreach (var band in bands)
                GameUtility.MakeClone(TemplateFor(band.Position.From), parent.Transform)!.Show(band);
            descText.Text = RankingInfo.RulesText(stateData.RankingId);
        }

        FinishLoading();
    }

    /// <summary>
    /// The first place of a band decides: a band from 1 to 3 takes reward1Template, one from 4 to
    /// 10 takes reward4Template.
    /// </summary>
    private RankingRegulationReward TemplateFor(int place) => place switch
    {
        1 => reward1Template,
        2 => reward2Template,
        3 => reward3Template,
        _ => reward4Template,
    };

    public sealed class RegulationStateData(RankingId rankingId, RankingDetailData.RankingReward[]? rewards) : StateData
    {
        public RankingId RankingId { get; } = rankingId;

        public RankingDetailData.RankingReward[]? Rewards { get; } = rewards;

        public ScreenData ScreenData() => Brannock.ScreenManagement.ScreenData.Of(("RegulationStateData", this));
    }
}
