namespace Engine;

/// <summary>Copies trees of scene objects: first all objects and components with their values, then the hooks.</summary>
internal static class Copier
{
    public static SceneObject Copy(SceneObject original, SceneObject? parent)
    {
        var stage = Stage.Current;
        var map = new CopyMap();
        var copy = CopyTree(original, parent is { IsTemplate: true }, true, map);
        if (parent is not null)
            parent.AttachChild(copy);
        else
            stage.ActiveScene.Roots.Add(copy);
        CopyValues(original, copy, map);
        if (copy.IsTemplate)
            return copy;
        if (parent.Exists() || parent is null)
            copy.BeginTree();
        else
            copy.Destroy();
        stage.MarkLayout(parent ?? copy);
        return copy;
    }

    private static SceneObject CopyTree(SceneObject original, bool asTemplate, bool isTop, CopyMap map)
    {
        asTemplate |= original.IsTemplateRoot && !isTop;
        var copy = original.CopyBare(asTemplate);
        map.Add(original, copy);
        foreach (var component in original.ComponentSpan)
            map.Add(component, copy.AttachComponent(component.GetType()));
        foreach (var child in original.ChildSpan)
            copy.AttachChild(CopyTree(child, asTemplate, false, map));
        return copy;
    }

    private static void CopyValues(SceneObject original, SceneObject copy, CopyMap map)
    {
        var from = original.ComponentSpan;
        var to = copy.ComponentSpan;
        for (var i = 0; i < from.Length; i++)
        {
            to[i].Enabled = from[i].Enabled;
            ComponentType.Of(from[i].GetType()).CopyFills(from[i], to[i], map);
        }

        var children = original.ChildSpan;
        var copies = copy.ChildSpan;
        for (var i = 0; i < children.Length; i++)
            CopyValues(children[i], copies[i], map);
    }
}
