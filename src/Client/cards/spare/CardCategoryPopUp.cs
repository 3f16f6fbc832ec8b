using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>A window with category buttons in its second child; it tells when the player chooses another one.</summary>
public sealed class CardCategoryPopUp : Component
{
    private SortCategory current;

    public event Action<SortCategory>? OnValueChanged;

    public void Init(Action<SortCategory> callback) => OnValueChanged += callback;

    protected override void OnCreated()
    {
        SceneObject.Children[1].GetComponentsBelow<CardCategoryButton>().ForEach(button => button.SetCallback(Choose));
        SceneObject.SetActive(false);
    }

    private void Choose(SortCategory category)
    {
        if (category != current)
            OnValueChanged?.Invoke(category);
        current = category;
    }
}
