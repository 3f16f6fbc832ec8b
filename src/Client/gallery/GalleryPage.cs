using Engine;

namespace Brannock.Gallery;

/// <summary>Marks a template as a page of the gallery, which finds every one of them by this mark.</summary>
public class GalleryPage : Component
{
    [Fill]
    public string Title { get; private set; }

    /// <summary>What can be seen on it, in the words of templates.</summary>
    [Fill]
    public string Note { get; private set; } = "";

    [Fill]
    public Sprite? Icon { get; private set; }

    /// <summary>The heading under which the index lists it.</summary>
    [Fill]
    public string Group { get; private set; } = "ゲーム";

    /// <summary>Lower ones come first; equal ones by the names of their templates.</summary>
    [Fill]
    public int Place { get; private set; } = 100;

    /// <summary>Whether the gallery's own ground lies behind it; a page that shows the 3D view has none.</summary>
    [Fill]
    public bool HasGround { get; private set; } = true;

    /// <summary>Whether it is a whole screen, which is shown smaller so that all of it is seen.</summary>
    [Fill]
    public bool IsScreen { get; private set; }
}
