using Brannock.Resource;
using Engine;

namespace Brannock.Sound;

/// <summary>A named group of sounds that are loaded together.</summary>
[Fill]
public sealed class SoundCategoryData
{
    public string Name { get; set; } = "";

    /// <summary>What its sounds are played as.</summary>
    public SoundType Type { get; set; }

    [ResourceGroupType(typeof(SoundClip))]
    public ResourceGroup Sounds { get; set; } = new();
}
