using System.Numerics;

namespace Engine;

/// <summary>
/// A named thing in the scene: it stands somewhere, has children in order and components that give it looks and behaviour.
/// A template is a readable tree of the same kind that never runs and is never drawn; only its copies live.
/// </summary>
public sealed class SceneObject : EngineObject
{
    private readonly SafeList<SceneObject> children = [];
    private readonly SafeList<Component> components = [];
    private string name;
    private string layer = Layers.Default;
    private bool activeSelf = true;

    public SceneObject(string name, SceneObject? parent = null)
        : this(name, false)
    {
        if (parent is not null)
        {
            SetParent(parent, false);
            return;
        }

        Stage!.ActiveScene.Roots.Add(this);
        RefreshActive();
    }

    private SceneObject(string name, bool isTemplate)
    {
        this.name = name;
        IsTemplate = isTemplate;
        Transform = new Transform(this);
        Stage = isTemplate ? null : Stage.Current;
    }

    /// <summary>The exact name, by which code and templates find the object.</summary>
    public string Name
    {
        get => name;
        set
        {
            if (!IsDestroyed)
                name = value;
        }
    }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public SafeList<SceneObject> Children => children;

    public SafeList<Component> Components => components;

    public string Tag { get; set; } = "";

    /// <summary>The drawing layer; cameras choose by it what they show.</summary>
    public string Layer
    {
        get => layer;
        set
        {
            layer = value;
            LayerBit = Layers.Bit(value);
        }
    }

    internal uint LayerBit { get; private set; } = 1;

    /// <summary>Whether the layout of this object or of something below it has to be reckoned anew.</summary>
    internal bool IsLayoutStale { get; set; }

    /// <summary>The size at the last layout; at first none, so that a new object counts as changed.</summary>
    internal Vector2 LaidSize = new(float.NaN);

    /// <summary>The stage that runs this object; none for templates.</summary>
    internal Stage? Stage { get; private set; }

    /// <summary>The root of the tree that this object stands in; itself where it has no parent.</summary>
    public SceneObject Root
    {
        get
        {
            var root = this;
            while (root.Parent is { } parent)
                root = parent;
            return root;
        }
    }

    /// <summary>True for a template and for all that stands in it.</summary>
    public bool IsTemplate { get; private set; }

    /// <summary>True where a template begins, also inside another tree: copies of that tree hold it as a template again.</summary>
    public bool IsTemplateRoot { get; private set; }

    /// <summary>The object's own switch; <see cref="IsActive"/> tells whether it really is on.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>True while the object and all above it are switched on, and it is no template.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The place among the siblings; later ones are drawn in front.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (IsDestroyed || Siblings is not { } siblings)
                return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Stage?.MarkLayout(Parent);
        }
    }

    internal ReadOnlySpan<SceneObject> ChildSpan => children.Span;

    internal ReadOnlySpan<Component> ComponentSpan => components.Span;

    /// <summary>Whether all that it hangs on is switched on; for a root object that is its scene.</summary>
    private bool IsActiveAbove => Parent is { } parent ? parent.IsActive : Stage!.Scenes.Of(this)?.IsShown != false;

    private SafeList<SceneObject>? Siblings => Parent is { } parent ? parent.children : Stage?.Scenes.Of(this)?.Roots;

    /// <summary>Makes a template: the same tree, but nothing in it ever runs or shows.</summary>
    public static SceneObject CreateTemplate(string name) => new(name, true) { IsTemplateRoot = true };

    /// <summary>Makes a part of a template, or with <paramref name="isRoot"/> a template that stands inside another one.</summary>
    public static SceneObject CreateTemplatePart(string name, SceneObject parent, bool isRoot = false)
    {
        var part = new SceneObject(name, true) { IsTemplateRoot = isRoot };
        parent.AttachChild(part);
        return part;
    }

    public void SetActive(bool active)
    {
        if (activeSelf == active || IsDestroyed)
            return;
        activeSelf = active;
        RefreshActive();
        Stage?.MarkLayout(Parent);
    }

    /// <summary>Moves the object under another parent, or to the roots of the active scene, as the last child.</summary>
    /// <param name="parent">The new parent.</param>
    /// <param name="keepPlace">Whether it stays where it is on the stage, or keeps its values and so moves along.</param>
    public void SetParent(SceneObject? parent, bool keepPlace = false)
    {
        if (IsDestroyed || (parent is not null && parent.IsDestroyed) || IsAboveOrSame(parent))
            return;
        var place = Transform.LocalToWorld;
        Siblings?.Remove(this);
        Stage?.MarkLayout(Parent);
        Parent = parent;
        if (parent is null)
            Stage?.ActiveScene.Roots.Add(this);
        else
            parent.children.Add(this);
        Transform.MarkStale();
        if (keepPlace)
            PlaceAt(place);
        RefreshActive();
        RenewLayout();
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    /// <summary>Sets the drawing layer of the object and of all below it.</summary>
    public void SetLayerBelow(string newLayer)
    {
        Layer = newLayer;
        foreach (var child in ChildSpan)
            child.SetLayerBelow(newLayer);
    }

    public T AddComponent<T>()
        where T : Component
        => (T)AddComponent(typeof(T));

    public Component AddComponent(Type type)
    {
        var component = AttachComponent(type);
        if (IsDestroyed)
            component.IsDestroyed = true;
        else if (!IsTemplate)
            component.Begin();
        return component;
    }

    /// <summary>The first component of a type on this object; an interface will do.</summary>
    public T? GetComponent<T>()
        where T : class
    {
        foreach (var component in ComponentSpan)
        {
            if (component is T match)
                return match;
        }

        return null;
    }

    public Component? GetComponent(Type type)
    {
        foreach (var component in ComponentSpan)
        {
            if (type.IsInstanceOfType(component))
                return component;
        }

        return null;
    }

    /// <summary>The nearest component of a type, on this object or above it.</summary>
    public T? GetComponentAbove<T>()
        where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.GetComponent<T>() is { } match)
                return match;
        }

        return null;
    }

    /// <summary>The first component of a type on this object or below it, depth first. A living object does not look into the templates that it holds.</summary>
    public T? GetComponentBelow<T>(bool includeInactive = false)
        where T : class
    {
        if (GetComponent<T>() is { } own)
            return own;
        foreach (var child in ChildSpan)
        {
            if (IsSearched(child, includeInactive) && child.GetComponentBelow<T>(includeInactive) is { } match)
                return match;
        }

        return null;
    }

    /// <summary>All components of a type on this object and below it, depth first. Inactive means the own switch of objects below this one.</summary>
    public List<T> GetComponentsBelow<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        CollectBelow(found, includeInactive);
        return found;
    }

    /// <summary>The object of a name at or below this one, inactive ones included; a path "Parent/Name" names the way from any object on.</summary>
    public SceneObject? Find(string path)
    {
        var slash = path.IndexOf('/');
        if (slash >= 0)
            return Find(path[..slash])?.Find(path[(slash + 1)..]);
        if (name == path)
            return this;
        foreach (var child in ChildSpan)
        {
            if (child.Find(path) is { } match)
                return match;
        }

        return null;
    }

    /// <summary>
    /// Removes the object, now or after some game seconds. From then on it counts as absent everywhere, while the code that is running in it may finish;
    /// its hooks for the end run at the end of the frame.
    /// </summary>
    public void Destroy(float delay = 0)
    {
        if (IsDestroyed)
            return;
        if (delay > 0 && Stage is not null)
        {
            Stage.DestroyLater(this, delay);
            return;
        }

        Siblings?.Remove(this);
        Stage?.MarkLayout(Parent);
        MarkDestroyed();
        EndSubscriptions();
        Stage?.Removed.Add(this);
    }

    /// <summary>Makes a living copy of a template or of a living object as the last child of a parent, or as a root of the active scene.</summary>
    public SceneObject Copy(SceneObject? parent = null) => Copier.Copy(this, parent);

    public override string ToString() => Parent is null ? name : $"{Parent}/{name}";

    internal Component AttachComponent(Type type) => AttachComponent(ComponentType.Of(type));

    internal Component AttachComponent(ComponentType type)
    {
        var component = type.Create();
        component.Class = type;
        component.SceneObject = this;
        components.Add(component);
        return component;
    }

    internal void DetachComponent(Component component) => components.Remove(component);

    /// <summary>A bare copy without children or components, which no hook has seen yet.</summary>
    internal SceneObject CopyBare(bool asTemplate)
    {
        var copy = new SceneObject(name, asTemplate) { IsTemplateRoot = asTemplate && IsTemplateRoot, Tag = Tag, layer = layer, LayerBit = LayerBit, activeSelf = activeSelf };
        copy.Transform.CopyFrom(Transform);
        return copy;
    }

    internal void AttachChild(SceneObject child)
    {
        child.Parent = this;
        children.Add(child);
    }

    /// <summary>Makes whole trees live: all of them are created before any is enabled.</summary>
    internal static void Begin(ReadOnlySpan<SceneObject> tops)
    {
        foreach (var top in tops)
            top.SetActiveInTree();
        foreach (var top in tops)
            top.CreateTree();
        foreach (var top in tops)
            top.EnableTree();
    }

    /// <summary>Moves the flag for "really on" down the tree and calls the hooks of what changed.</summary>
    internal void RefreshActive()
    {
        if (IsDestroyed || IsTemplate)
            return;
        var active = activeSelf && IsActiveAbove;
        if (active == IsActive)
            return;
        IsActive = active;
        if (active)
            RenewLayout();
        else
            Stage!.Routines.StopBound(this);
        foreach (var component in components)
            component.RefreshRunning();
        foreach (var child in children)
            child.RefreshActive();
    }

    /// <summary>While it was away, or elsewhere, changes have not reached those above.</summary>
    private void RenewLayout()
    {
        IsLayoutStale = false;
        LaidSize = new Vector2(float.NaN);
        Stage?.MarkLayout(this);
    }

    private void SetActiveInTree()
    {
        IsActive = activeSelf && !IsTemplate && IsActiveAbove;
        foreach (var child in ChildSpan)
            child.SetActiveInTree();
    }

    private void CreateTree()
    {
        if (IsTemplate)
            return;
        foreach (var component in components)
            component.Create();
        foreach (var child in children)
            child.CreateTree();
    }

    private void EnableTree()
    {
        if (IsTemplate || IsDestroyed)
            return;
        foreach (var component in components)
            component.RefreshRunning();
        foreach (var child in children)
            child.EnableTree();
    }

    private void CollectBelow<T>(List<T> found, bool includeInactive)
    {
        foreach (var component in ComponentSpan)
        {
            if (component is T match)
                found.Add(match);
        }

        foreach (var child in ChildSpan)
        {
            if (IsSearched(child, includeInactive))
                child.CollectBelow(found, includeInactive);
        }
    }

    private bool IsSearched(SceneObject child, bool includeInactive) => (includeInactive || child.activeSelf) && child.IsTemplate == IsTemplate;

    private bool IsAboveOrSame(SceneObject? other)
    {
        for (; other is not null; other = other.Parent)
        {
            if (ReferenceEquals(other, this))
                return true;
        }

        return false;
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in ComponentSpan)
            component.IsDestroyed = true;
        foreach (var child in ChildSpan)
            child.MarkDestroyed();
    }

    private void EndSubscriptions()
    {
        foreach (var component in components)
            component.EndSubscriptions();
        foreach (var child in children)
            child.EndSubscriptions();
    }

    private void PlaceAt(Matrix4x4 place)
    {
        if (Parent is { } parent)
            place *= parent.Transform.WorldToLocal;
        if (!Matrix4x4.Decompose(place, out var scale, out var rotation, out var position))
            return;
        Transform.LocalScale = scale;
        Transform.LocalRotation = rotation;
        Transform.LocalPosition = position;
    }
}
