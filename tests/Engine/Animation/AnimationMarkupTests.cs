/*
 * Compiles a sheet with a door animation, a template that uses it and a faulty animation, checks
 * which lines are reported, then plays the good one frame by frame.
 */
using Xunit;

namespace Engine.Tests;

public class AnimationMarkupTests
{
    private const string Source = """
        <sheet>
          <animation name="Door" default="Shut">
            <state name="Shut"><go to="Opening" when="Open"/></state>
            <state name="Opening" length="0.2" tags="Moving Loud">
              <move path="Wing.LocalScale" from="0" to="1" seconds="0.2" ease="SineInOut"/>
              <move path="Wing.Active"><key value="true"/><key time="0.2" value="false"/></move>
              <go to="Shut" atEnd="true"/>
            </state>
          </animation>
          <template name="Room"><panel size="10 10" animation="Door"><panel name="Wing" size="5 5"/></panel></template>
          <animation name="Faulty">
            <state name="One">
              <call time="soon" method="Go"/>
              <shout/>
            </state>
          </animation>
        </sheet>
        """;

    [Fact]
    public void AnimationsAreWrittenAsStatesAndMoves()
    {
        var assets = TemplateAssets.From(("Door.xml", Source));
        Assert.Equal(["Door.xml(13)", "Door.xml(14)"], assets.Errors.Select(error => error[..error.IndexOf(':')]));

        var time = new SteppedTime();
        var stage = new Stage(time);
        var template = assets.Get<SceneObject>("Room");
        Assert.Empty(template.GetComponentBelow<Animator>()!.FindMistakes());
        var animator = template.Copy().GetComponentBelow<Animator>()!;
        var wing = animator.SceneObject.Find("Wing")!;
        animator.SetTrigger("Open");
        var seen = new List<string>();
        for (var i = 0; i < 3; i++)
        {
            time.Advance(TimeSpan.FromSeconds(0.1));
            stage.Frame();
            seen.Add(FormattableString.Invariant($"{animator.Current().Name} {wing.Transform.LocalScale.X:0.##} {wing.ActiveSelf}"));
        }

        // The frames fall at 0, 0.1 and 0.2 seconds of Opening. SineInOut gives 0.5 halfway. At
        // 0.2 the last keys are still written although the atEnd way leads to Shut, so the scale
        // ends at 1 with Wing switched off.
        Assert.Equal(["Opening 0 True", "Opening 0.5 True", "Shut 1 False"], seen);
    }
}
