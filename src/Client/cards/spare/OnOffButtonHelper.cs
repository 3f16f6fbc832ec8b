using Engine;

namespace Game.Cards;

/// <summary>Makes a switch of the button on its object. Nothing changes before the first click.</summary>
public sealed class OnOffButtonHelper : OnOffHelperBase
{
    public bool IsOn { get; private set; }

    protected override void OnCreated() => GetComponent<Button>()?.Clicked.Add(() => Apply(IsOn = !IsOn));
}
