using System.Collections;
using Engine;

/// <summary>
/// Moves a row of equal texts by the length of one and begins again, which looks like one text without an end. The first child holds the text, the others are copies.
/// </summary>
public sealed class LaserBeamController : Component
{
    /// <summary>Units a second at speed 1.</summary>
    private const float SpeedUnit = 50;

    private readonly List<Label> cloneObjects = [];
    private Settings settings = new();
    private StackGroup layoutGroup;
    private Label? laserBearmText;
    private int objectNum;
    private Routine? layoutTask;
    private Routine? runTask;
    private Sequence? sequence;

    public bool IsPlaying => sequence is { IsPlaying: true };

    public void Initialize()
    {
        if (laserBearmText is not null)
            return;
        layoutGroup = GetComponent<StackGroup>()!;
        laserBearmText = SceneObject.Children[0].GetComponent<Label>()!;
    }

    /// <summary>Lays out another text at the beginning, and stops what was moving.</summary>
    public void Setup(Settings settings, string text, Action? onCompleted)
    {
        Initialize();
        layoutTask?.Stop();
        runTask?.Stop();
        Kill(false);
        this.settings = settings;
        Transform.AnchoredPosition = default;
        foreach (var clone in cloneObjects)
            clone.SceneObject.Destroy();
        cloneObjects.Clear();
        objectNum = 0;
        layoutTask = StartTask(LayOut(text, onCompleted));
    }

    /// <summary>Begins to move, as soon as the text is laid out.</summary>
    /// <param name="callback">Called at the end, which an endless row never reaches.</param>
    public void Play(Action? callback)
    {
        if (settings.Speed > 0)
            runTask = StartTask(Run(callback));
    }

    /// <summary>Jumps to the end of the present pass.</summary>
    public void Complete() => sequence?.Complete();

    public void Kill(bool complete) => sequence?.Kill(complete);

    protected override void OnStarted() => Initialize();

    private IEnumerator LayOut(string text, Action? onCompleted)
    {
        laserBearmText!.Text = text;
        yield return Wait.EndOfFrame;
        var width = laserBearmText.PreferredWidth;
        var view = settings.ViewRectTransform?.Rect.Width ?? 0;
        if (width <= 0)
            yield break;
        objectNum = Math.Max(2, (int)MathF.Ceiling(2 * view / width));
        for (var i = 1; i < objectNum; i++)
        {
            var clone = (Label)laserBearmText.CopyObject(SceneObject);
            clone.Text = text;
            cloneObjects.Add(clone);
        }

        yield return Wait.EndOfFrame;
        onCompleted?.Invoke();
    }

    private IEnumerator Run(Action? callback)
    {
        yield return Wait.Until(() => objectNum > 0 && cloneObjects.Count >= objectNum - 1);
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(settings.StartDelay);
        var start = Transform.AnchoredPosition;
        var way = (Transform.Rect.Width + layoutGroup.Spacing) / objectNum;
        var seconds = laserBearmText!.PreferredWidth / (settings.Speed * SpeedUnit);
        sequence = new Sequence()
            .Then(Transform.MoveAnchoredTo(start with { X = start.X - way }, seconds).Snapped().Eased(settings.Ease))
            .ThenWait(settings.RepeatInterval);
        sequence.Looped().OnEnd(() => callback?.Invoke());
    }

    [Fill]
    public sealed class Settings
    {
        /// <summary>The window in which the text is seen.</summary>
        public Transform? ViewRectTransform { get; set; }

        /// <summary>Seconds before the text begins to move.</summary>
        public float StartDelay { get; set; }

        /// <summary>Seconds of rest after each pass.</summary>
        public float RepeatInterval { get; set; }

        public Ease Ease { get; set; } = Ease.Linear;

        /// <summary>In steps of 50 units a second; at 0 the text stands still.</summary>
        public int Speed { get; set; } = 3;
    }
}
