/*
 * Copies a small living tree under another object and checks what becomes of each kind of member
 * on its Holder component. References into the tree must point into the copy, references out of it
 * must stay, and values must no longer be tied to the original. Afterwards the copy's event is
 * raised, the copy is copied into itself, and the original is destroyed to show that the copy
 * lives on.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

public class CopyTests
{
    [Fact]
    public void ACopyOfALivingObjectStandsOnItsOwn()
    {
        var stage = new Stage(new SteppedTime());
        var outside = new SceneObject("Outside");
        var original = new SceneObject("Original");
        var inside = new SceneObject("Inside", original);
        inside.Transform.IsRect = true;
        inside.Transform.SizeDelta = new Vector2(10, 20);
        inside.SetActive(false);
        var row = SceneObject.CreateTemplatePart("Row", original, true);
        var holder = original.AddComponent<Holder>();
        holder.Inside = inside;
        holder.Outside = outside;
        holder.Row = row;
        var gone = new SceneObject("Gone", original);
        // One reference into the tree, one out of it and one to a child that is destroyed before
        // copying. Only the first is redirected in the copy; the destroyed one keeps its place, so
        // the list stays three long.
        holder.Parts = [inside, outside, gone];
        holder.Lost = original.AddComponent<TouchArea>();
        gone.Destroy();
        holder.Lost.Destroy();
        holder.Setting = new Setting { Name = "kept", At = inside };
        holder.Text = "present";
        holder.Own = "own";
        var heard = 0;
        holder.Happened.Add(() => heard++);
        // Bound to the original holder; in the copy the call has to be aimed at the copied holder,
        // which the two Answers counters tell apart.
        holder.Happened.AddCall(new BoundCall(holder, typeof(Holder).GetMethod(nameof(Holder.Answer))!, null));
        holder.Enabled = false;
        var picture = inside.AddComponent<Picture>();
        picture.MaterialValues = new MaterialValues();
        picture.MaterialValues.Set("strength", 0.5f);

        var copy = original.Copy(outside);
        var copied = copy.GetComponent<Holder>()!;
        Assert.Equal("Outside/Original/Inside", copy.Children[0].ToString());
        Assert.Equal((new Vector2(10, 20), false, false), (copy.Children[0].Transform.SizeDelta, copy.Children[0].ActiveSelf, copied.Enabled));
        Assert.Same(copy.Children[0], copied.Inside);
        Assert.Same(outside, copied.Outside);
        Assert.True(copied.Row is { IsTemplate: true, IsTemplateRoot: true } && copied.Row != row);
        Assert.Equal([copy.Children[0], outside, gone], copied.Parts);
        Assert.False(copied.Lost.Exists());
        Assert.NotSame(holder.Setting, copied.Setting);
        Assert.Equal(("kept", copy.Children[0]), (copied.Setting.Name, copied.Setting.At));
        Assert.Equal(("present", ""), (copied.Text, copied.Own));

        // It looks the same, and does not change with the original.
        picture.MaterialValues.Set("strength", 1f);
        Assert.Equal(0.5f, copied.Inside!.GetComponent<Picture>()!.MaterialValues!.Numbers["strength"].X);

        // Calls that a template wrote go along and reach the copy; listeners stay behind.
        copied.Happened.Raise();
        Assert.Equal((0, 1, 0), (heard, copied.Answers, holder.Answers));

        // Here the new object becomes a child of the very object being copied. Its first child
        // must still be Inside.
        Assert.Equal("Outside/Original/Original/Inside", copy.Copy(copy).Children[0].ToString());

        original.Destroy();
        stage.Frame();
        Assert.True(copied.Inside.Exists() && !holder.Inside.Exists());
    }

    private sealed class Holder : Component
    {
        /// <summary>
        /// The mark sits on a private field, so the value is carried over without the property;
        /// Text only lets the test reach it.
        /// </summary>
        [Fill]
        private string text = "";

        [Fill]
        public SceneObject? Inside { get; set; }

        [Fill]
        public SceneObject? Outside { get; set; }

        [Fill]
        public SceneObject? Row { get; set; }

        [Fill]
        public List<SceneObject> Parts { get; set; } = [];

        [Fill]
        public Component? Lost { get; set; }

        [Fill]
        public Setting Setting { get; set; } = new();

        [Fill]
        public EventList Happened { get; } = new();

        public string Text
        {
            get => text;
            set => text = value;
        }

        /// <summary>
        /// Has no Fill mark, so a copy starts with the initial value and "own" is not carried over.
        /// </summary>
        public string Own { get; set; } = "";

        public int Answers { get; private set; }

        public void Answer() => Answers++;
    }

    /// <summary>
    /// With the mark on the class, its plain properties are copied into a new Setting, and At is
    /// redirected like a direct reference.
    /// </summary>
    [Fill]
    private sealed class Setting
    {
        public string Name { get; set; } = "";

        public SceneObject? At { get; set; }
    }
}
