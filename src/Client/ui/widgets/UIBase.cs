using System.Numerics;
using Engine;

namespace Brannock.UI;

/// <summary>
/// The base of the game's widgets. When one is created it finds its parts (<see cref="onSetup"/>), listens to them
/// (<see cref="onSetupOnce"/>) and takes its first look (<see cref="onInitialize"/>); <see cref="onStart"/> runs before its first frame.
/// </summary>
public abstract class UIBase : Component
{
    public Transform? Parent => SceneObject.Parent?.Transform;

    public bool ActiveSelf => SceneObject.ActiveSelf;

    public string Tag => SceneObject.Tag;

    public void SetActive(bool value) => SceneObject.SetActive(value);

    public void SetTag(string? tag)
    {
        if (tag is not null)
            SceneObject.Tag = tag;
    }

    /// <summary>Moves the object under another parent; it stays where it is seen.</summary>
    public void SetParent(Transform? parent) => SceneObject.SetParent(parent?.SceneObject, true);

    public void SetLocalScale(Vector3 scale) => Transform.LocalScale = scale;

    public virtual void Show(bool value) => SetActive(value);

    public virtual void Hide(bool value) => SetActive(!value);

    protected sealed override void OnCreated() => onAwake();

    protected sealed override void OnStarted() => onStart();

    protected sealed override void OnUpdated() => onUpdate();

    protected virtual void onAwake()
    {
        onSetup();
        onSetupOnce();
        onInitialize();
    }

    protected virtual void onSetup()
    {
    }

    protected virtual void onSetupOnce()
    {
    }

    protected virtual void onInitialize()
    {
    }

    protected virtual void onStart()
    {
    }

    protected virtual void onUpdate()
    {
    }

    /// <summary>The component of a type on an object; on this one where none is given.</summary>
    protected T? GetDefaultComponent<T>(Transform? obj)
        where T : class
        => (obj?.SceneObject ?? SceneObject).GetComponent<T>();

    /// <summary>The component of a type on the child of a number; null where there is none.</summary>
    private protected T? ChildComponent<T>(int index)
        where T : class
        => index < SceneObject.Children.Count ? SceneObject.Children[index].GetComponent<T>() : null;
}
