/*
 * Starts one coroutine that sets all the movements going after the first layout. It copies a lane
 * for each ease and then gives every sample object a tween of another kind: turning, scaling,
 * coloring, fading, resizing, following a path, a sequence, and values driven by a getter and a
 * setter. The tweens run side by side, as the coroutine does not wait for any of them.
 */
using System.Collections;
using System.Numerics;
using Engine;

namespace Brannock.Gallery;

/// <summary>Lets everything move that tweens can move.</summary>
public class TweensPage : GalleryPage
{
    [Fill]
    private SceneObject lanes;

    [Fill]
    private EaseLane lane;

    [Fill]
    private SceneObject turning;

    [Fill]
    private SceneObject growing;

    [Fill]
    private Graphic colored;

    [Fill]
    private Graphic fading;

    [Fill]
    private SceneObject resizing;

    [Fill]
    private SceneObject roaming;

    [Fill]
    private SceneObject hopping;

    [Fill]
    private SceneObject swinging;

    [Fill]
    private Picture filling;

    [Fill]
    private Label counting;

    protected override void OnStarted() => StartTask(MoveAll());

    private IEnumerator MoveAll()
    {
        // The layout places everything first.
        yield return Wait.EndOfFrame;
        // Goes by the enum itself, so an ease added there gets its lane without a change here.
        foreach (var ease in Enum.GetValues<Ease>())
            ((EaseLane)lane.CopyObject(lanes)).Run(ease);

        turning.Transform.RotateLocalTo(new Vector3(0, 0, 180), 1).BackAndForth();
        growing.Transform.ScaleTo(1.4f, 0.5f).Eased(Ease.SineInOut).BackAndForth();
        colored.ColorTo(new Color(0.94f, 0.38f, 0.29f), 1).BackAndForth();
        fading.FadeTo(0.1f, 0.8f).BackAndForth();
        resizing.Transform.ResizeTo(new Vector2(96, 72), 0.9f).Eased(Ease.ExpoInOut).BackAndForth();
        // The corners are world positions, so they can be worked out only now that the layout has
        // placed the object.
        roaming.Transform.MoveThrough(Corners(), 3).Looped();
        // One round takes a second: 0.3 up to 24, 0.3 down to -18, and 0.4 of rest.
        new Sequence()
            .Then(hopping.Transform.MoveAnchoredYTo(24, 0.3f))
            .Then(hopping.Transform.MoveAnchoredYTo(-18, 0.3f).Eased(Ease.QuadIn))
            .ThenWait(0.4f)
            .Looped();
        // Put at one end first, so that the swing spans -25 to 25 degrees and does not begin at
        // the template's angle.
        swinging.Transform.LocalAngles = new Vector3(0, 0, -25);
        swinging.Transform.RotateLocalTo(new Vector3(0, 0, 25), 0.6f).Eased(Ease.SineInOut).BackAndForth();
        Tween.To(filling, static picture => picture.FillAmount, static (picture, value) => picture.FillAmount = value, 1f, 1.5f).BackAndForth();
        // No field holds the number: the getter gives a constant 0 as the start, and the setter
        // only writes the label, rounded to a whole number. Linear easing makes it count evenly,
        // about 25 a second.
        Tween.To(this, static _ => 0f, static (page, value) => page.counting.Text = $"{value:0}", 99f, 4).Eased(Ease.Linear).Looped();
    }

    /// <summary>Around the middle of its plate, back to where it begins.</summary>
    private List<Vector3> Corners()
    {
        // Offsets from the object's own middle: right, up, left, down and right again. The last
        // equals the first, so the loop closes without a jump. All are converted before the tween
        // starts, since the object's movement would shift the later ones.
        ReadOnlySpan<Vector3> ways = [new(36, 0, 0), new(0, 28, 0), new(-36, 0, 0), new(0, -28, 0), new(36, 0, 0)];
        var corners = new List<Vector3>();
        foreach (var way in ways)
            corners.Add(roaming.Transform.ToWorld(way));
        return corners;
    }
}
