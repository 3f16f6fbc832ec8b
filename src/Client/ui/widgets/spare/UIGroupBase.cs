using Engine;

namespace Brannock.UI;

/// <summary>Makes widgets of one kind from a template and does the same with all of them.</summary>
public abstract class UIGroupBase<T> : Component
    where T : UIBase
{
    protected readonly List<T> objs = [];

    /// <summary>The template of the widgets.</summary>
    [Fill]
    protected T UIObj;

    public virtual void CreateObject(int num)
    {
        for (var i = 0; i < num; i++)
            objs.Add(CopyTemplate());
    }

    public T GetObjByIndex(int index) => objs[index];

    /// <summary>Brings all back under this group.</summary>
    public void SetOriginalParent() => SetParentAll(Transform);

    public void SetParentAll(Transform parent)
    {
        foreach (var obj in objs)
            obj.SetParent(parent);
    }

    public void ShowAll()
    {
        foreach (var obj in objs)
            obj.Show(true);
    }

    public void HideAll()
    {
        foreach (var obj in objs)
            obj.Hide(true);
    }

    protected T CopyTemplate() => (T)UIObj.CopyObject(SceneObject);
}
