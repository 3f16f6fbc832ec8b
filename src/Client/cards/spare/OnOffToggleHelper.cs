using Engine;

namespace Game.Cards;

/// <summary>Follows the toggle on its object.</summary>
public sealed class OnOffToggleHelper : OnOffHelperBase
{
    protected override void OnCreated() => GetComponent<Toggle>()?.Changed.Add(Apply);
}
