/*
 * Ties a category to the effect resources that EffectManager loads and unloads as one group.
 */
using Brannock.Resource;
using Engine;

namespace Brannock.Effect;

/// <summary>The effects of a category, which are loaded together.</summary>
[Fill]
public sealed class EffectCategoryData : ResourceCategoryBase
{
    /// <summary>
    /// Looked up by the first match, so a later duplicate is ignored.
    /// </summary>
    public EffectCategory Category { get; set; }

    [ResourceGroupType(typeof(EffectUnitBase))]
    public ResourceGroup Effects { get; set; } = new();

    public override List<ResourceRef> GetResourceRefs() => Effects.Resources;

    protected override string GetName() => Category.ToString();
}
