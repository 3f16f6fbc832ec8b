/*
 * Components and records that the template tests fill from XML and then inspect. The dialog mixes
 * fields and properties of different visibility, lists, records and a nested template, and logs
 * the calls its buttons make. The smaller classes serve rows, lists, hints and templates that
 * point at each other.
 */
namespace Engine.Tests;

public enum PopupType
{
    Quick,
    Smooth,
}

/// <summary>What Example/ExampleDialog.xml fills.</summary>
public class ExampleDialog : Component
{
    /// <summary>
    /// Has neither a value of its own nor a question mark, so a template that leaves it out is
    /// refused; the members with either may stay unfilled.
    /// </summary>
    [Fill]
    public readonly List<Picture> Stars;

    [Fill]
    public ExampleHint HintTemplate;

    [Fill]
    public List<Category> Categories = [];

    [Fill]
    protected Button YesButton;

    /// <summary>
    /// Filled although private, by the element whose id is IntroText, with a capital.
    /// </summary>
    [Fill]
    private Label introText;

    [Fill]
    private Transform rows;

    [Fill]
    private Button noButton;

    [Fill]
    private SceneObject? closeButton;

    [Fill]
    private Label noText;

    [Fill]
    public PopupType PopupType { get; private set; }

    [Fill]
    public Limits Limits { get; set; } = new();

    public List<string> Log { get; } = [];

    public Label IntroText => introText;

    public Transform Rows => rows;

    public Button Yes => YesButton;

    public Button No => noButton;

    public SceneObject? CloseButton => closeButton;

    public Label NoText => noText;

    public void OnClickNo() => Log.Add("no");

    protected void PlaySound(int id) => Log.Add($"sound {id}");

    /// <summary>
    /// Private, yet a click in a template can name it.
    /// </summary>
    private void OnClickYes() => Log.Add("yes");
}

/// <summary>
/// Fill on the class opens its members, which carry no mark themselves. Those a template leaves out
/// keep their values, such as Min at 1.
/// </summary>
[Fill]
public class Limits
{
    public int Min { get; set; } = 1;

    public int Max { get; set; } = 2;
}

[Fill]
public class Category
{
    public string Name;
    public float[]? Levels;
    public List<string> Clips = [];
}

public class ExampleList : Component
{
    [Fill]
    public ExampleRow Row { get; set; }
}

public class ExampleRow : Component
{
    [Fill]
    public Label NameText { get; set; }

    public int Clicks { get; private set; }

    private void OnClick() => Clicks++;
}

public class ExampleHint : Component
{
    [Fill]
    public Label Label;
}

public class Partner : Component
{
    [Fill]
    public Partner Other;
}
