/*
 * Values serve as indexes into ObjectLayerLevel.LayerList, with 0 the rearmost.
 */
namespace Brannock.ObjectLayer;

public enum LayerLevelName
{
    Back = 0,
    Middle = 1,
    Front = 2,
}
