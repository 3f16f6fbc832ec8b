namespace Engine;

/// <summary>Moves all scroll views in the late step of each frame, before anything that follows the places of others.</summary>
internal sealed class ScrollViewList
{
    private readonly SafeList<ScrollView> views = [];
    private readonly Stage stage;

    public ScrollViewList(Stage stage)
    {
        this.stage = stage;
        stage.AddStep(FramePhase.Late, Step);
    }

    public void Add(ScrollView view) => views.Add(view);

    public void Remove(ScrollView view) => views.Remove(view);

    private void Step()
    {
        foreach (var view in views)
        {
            try
            {
                view.Step((float)stage.Clock.UnscaledDelta);
            }
            catch (Exception error)
            {
                Log.Failure(view.ToString(), error);
            }
        }
    }
}
