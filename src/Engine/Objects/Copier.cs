/*
 * Builds a copy bare, then fills it, then starts it. CopyTree makes objects and components in the
 * original's order; CopyValues walks both trees in step by index, and CopyMap uses the same
 * positions to turn references into the original tree into references into the copy. So parts must
 * keep their places until the values are in, and SceneObject.Begin, which runs hooks, comes last.
 */
namespace Engine;

/// <summary>Copies trees of scene objects: first all objects and components with their values, then the hooks.</summary>
internal static class Copier
{
    public static SceneObject Copy(SceneObject original, SceneObject? parent)
    {
        var copy = CopyTree(original, parent is { IsTemplate: true });
        if (parent is null)
            Stage.Current.ActiveScene.Roots.Add(copy);
        else
            parent.AttachChild(copy);
        CopyValues(original, copy, new CopyMap([original], [copy]));
        if (copy.IsTemplate)
            return copy;
        // A destroyed parent fails Exists but is not null to the pattern, so its copy is destroyed
        // without being begun.
        if (parent.Exists() || parent is null)
            SceneObject.Begin([copy]);
        else
            copy.Destroy();
        Stage.Current.MarkLayout(parent ?? copy);
        return copy;
    }

    /// <summary>Makes the root objects of a scene, which may refer to each other.</summary>
    public static void CopyRoots(SceneObject[] originals)
    {
        // All trees stand before values are copied, so a reference from the first root into the
        // second finds its counterpart.
        var copies = Array.ConvertAll(originals, original => CopyTree(original, false));
        var map = new CopyMap(originals, copies);
        for (var i = 0; i < copies.Length; i++)
        {
            Stage.Current.ActiveScene.Roots.Add(copies[i]);
            CopyValues(originals[i], copies[i], map);
        }

        SceneObject.Begin(copies);
        foreach (var copy in copies)
            Stage.Current.MarkLayout(copy);
    }

    private static SceneObject CopyTree(SceneObject original, bool asTemplate)
    {
        var copy = original.CopyBare(asTemplate);
        foreach (var component in original.ComponentSpan)
            copy.AttachComponent(component.Class);
        // A template nested in a living tree stays a template in the copy, with all below it.
        foreach (var child in original.ChildSpan)
            copy.AttachChild(CopyTree(child, asTemplate || child.IsTemplateRoot));
        return copy;
    }

    private static void CopyValues(SceneObject original, SceneObject copy, CopyMap map)
    {
        var from = original.ComponentSpan;
        var to = copy.ComponentSpan;
        for (var i = 0; i < from.Length; i++)
        {
            to[i].Enabled = from[i].Enabled;
            from[i].Class.CopyFills(from[i], to[i], map);
        }

        // The original has one child more where the copy goes into it.
        var children = original.ChildSpan;
        var copies = copy.ChildSpan;
        for (var i = 0; i < copies.Length; i++)
            CopyValues(children[i], copies[i], map);
    }
}
