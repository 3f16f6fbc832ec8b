namespace Brannock.Resource;

/// <summary>Tells an editor which type of asset a reference names.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ResourceTypeAttribute(Type resourceType) : Attribute
{
    public Type ResourceType => resourceType;
}
