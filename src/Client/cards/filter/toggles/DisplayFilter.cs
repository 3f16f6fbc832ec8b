using Brannock.UI;
using Engine;
using R3;

namespace Game.CardFilter;

/// <summary>Names a choice in the line of its group, by words or by a picture.</summary>
public class DisplayFilter : Component
{
    [Fill]
    public Picture? FilterImage { get; private set; }

    [Fill]
    public Label? FilterText { get; private set; }

    public virtual void Setup(ToggleBase toggle)
    {
    }

    public virtual void SetText(string text) => FilterText?.Text = text;

    public void SetSprite(Sprite? sprite) => FilterImage?.Sprite = sprite;

    public void SetFilterImage(Picture? image) => SetSprite(image?.Sprite);

    public void SetObservable(ToggleBase toggle) => toggle.ObservableValueChange.Subscribe(OnToggleValueChanged).AddTo(this);

    protected virtual void OnToggleValueChanged(bool value)
    {
    }
}
