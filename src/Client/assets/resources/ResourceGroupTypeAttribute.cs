namespace Brannock.Resource;

/// <summary>Tells an editor which type of asset the references of a group name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ResourceGroupTypeAttribute(Type resourceType) : Attribute
{
    public Type ResourceType => resourceType;
}
