using Engine;

namespace Brannock.ObjectLayer;

/// <summary>Objects that lie one over the other and take what is to show at their height, from back to front.</summary>
public sealed class ObjectLayerLevel : Component
{
    [Fill]
    public List<Transform> LayerList { get; set; } = [];

    /// <summary>The first layer of a name; null when there is none.</summary>
    public Transform? GetLayer(string name) => LayerList.Find(layer => layer.SceneObject.Name == name);

    /// <summary>A layer by its height. There must be one at all; the rearmost stands in for those that are missing.</summary>
    public Transform GetLayer(int index)
    {
        if (Exists(index))
            return LayerList[index];
        Log.Error("Layer list out of range");
        return LayerList[0];
    }

    public Transform GetLayer(LayerLevelName name) => GetLayer((int)name);

    public bool Exists(int index) => index < LayerList.Count;
}
