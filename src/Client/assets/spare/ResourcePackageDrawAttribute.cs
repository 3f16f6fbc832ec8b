namespace Brannock.Resource;

/// <summary>Tells an editor to show the member as a package.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ResourcePackageDrawAttribute : Attribute;
