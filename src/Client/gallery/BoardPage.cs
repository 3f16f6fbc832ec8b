/*
 * Adds the scene named by its template to the stage on creation and removes it on destruction,
 * while a click is passed to the GalleryBoard above the first hit object tagged "Tile".
 */
using Engine;

namespace Brannock.Gallery;

/// <summary>Opens a scene of the 3D view behind the page, and closes it with the page.</summary>
public class BoardPage : GalleryPage, IPointerClickHandler
{
    [Fill]
    private string scene;

    private Scene? opened;

    public void PointerClick(PointerEvent pointer)
    {
        foreach (var hit in Stage.Current.Service<PointerSystem>().HitAll(pointer.Position))
        {
            if (hit.Object.Tag != "Tile")
                continue;
            hit.Object.GetComponentAbove<GalleryBoard>()!.Touch(hit.Object);
            return;
        }
    }

    protected override void OnCreated()
    {
        if (Bundle.Find<SceneTemplate>(scene) is { } template)
            opened = Stage.Current.Scenes.Add(scene, template.Roots, true);
    }

    protected override void OnDestroyed()
    {
        // Nothing was opened if no bundle had a template of that name.
        if (opened is not null)
            Stage.Current.Scenes.Remove(opened);
    }
}
