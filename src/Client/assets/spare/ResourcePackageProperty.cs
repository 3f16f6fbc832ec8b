/*
 * Wraps an optional package so that an editor draws it as one.
 */
using Engine;

namespace Brannock.Resource;

[Fill]
public sealed class ResourcePackageProperty
{
    [ResourcePackageDraw]
    public ResourcePackageData? Package { get; set; }
}
