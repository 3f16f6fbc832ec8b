/*
 * Toggles dragging of the map: each click flips the flag, switches the scroll view with it, and
 * shows the header, chapter and tab buttons only while dragging is off.
 */
using System.Numerics;
using Brannock.UI;
using Engine;

/// <summary>Like <see cref="StoryMapButton"/>, but it clears the screen at once and steps aside itself.</summary>
public sealed class StoryCompassButton : ButtonBase
{
    [Fill] private SceneObject header, chapter, tabButtons;
    [Fill] private ScrollView mapScrollRect;
    [Fill] private Vector2 movingDistance = new(-20, 20);

    private bool canMapDragging;

    public void OnClickButton()
    {
        mapScrollRect.Enabled = canMapDragging = !canMapDragging;
        foreach (var part in (SceneObject[])[header, chapter, tabButtons])
            part.SetActive(!canMapDragging);
        // The shift is relative, so a move by (-20, 20) is undone by the next click.
        Transform.AnchoredPosition3D = new Vector3(Transform.AnchoredPosition + (canMapDragging ? movingDistance : -movingDistance), 0);
    }
}
