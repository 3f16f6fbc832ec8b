namespace Brannock.UI;

/// <summary>Buttons made from one template.</summary>
public class UIButtonGroup : UIGroupBase<ButtonBase>
{
    public void EnableAll()
    {
        foreach (var button in objs)
            button.Enable();
    }

    public void DisableAll()
    {
        foreach (var button in objs)
            button.Disable();
    }

    /// <summary>Tells the place among its siblings of each button that is clicked.</summary>
    public void GetSiblingIndexOnClickCallback(Action<int> callback)
    {
        foreach (var button in objs)
            button.SetClickCallback(() => callback(button.SceneObject.SiblingIndex), false);
    }
}
