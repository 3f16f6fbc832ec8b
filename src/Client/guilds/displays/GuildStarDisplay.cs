/*
 * Activates the stars whose index is below a number, so 3 lights indexes 0, 1 and 2, and 0 lights
 * none.
 */
using Engine;

public sealed class GuildStarDisplay : Component
{
    [Fill]
    private Label starText;

    [Fill]
    private List<SceneObject> stars = [];

    public void Display(int num)
    {
        foreach (var (index, star) in stars.Index())
            star.SetActive(index < num);
    }

    public void SetText(string text) => starText.Text = text;
}
