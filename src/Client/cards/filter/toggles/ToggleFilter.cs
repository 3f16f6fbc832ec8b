using Brannock.UI;
using Engine;

namespace Game.CardFilter;

/// <summary>One choice of a group: a category, or the row of a master table.</summary>
public class ToggleFilter : ToggleBase
{
    [Fill]
    public Picture? FilterImage { get; private set; }

    public int ID { get; private set; }

    public FilterCategory Category { get; private set; }

    public Label DisplayText => GetComponentBelow<Label>(true)!;

    public string DisplayName => DisplayText.Text;

    public virtual ToggleFilterType Type => ToggleFilterType.Text;

    public void SetId(int id) => ID = id;

    public void SetText(string text) => DisplayText.Text = text;

    public void SetFilterCategoryByGameObjectName() => Category = Enum.Parse<FilterCategory>(Name);
}
