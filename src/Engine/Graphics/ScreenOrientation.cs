/*
 * Tells apart two upright and two sideways positions of a screen.
 */
namespace Engine;

public enum ScreenOrientation
{
    Portrait,
    PortraitUpsideDown,
    LandscapeLeft,
    LandscapeRight,
}
