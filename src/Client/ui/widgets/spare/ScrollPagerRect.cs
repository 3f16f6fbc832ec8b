using Engine;

namespace Brannock.ScrollView;

/// <summary>Lets the content of the <see cref="ScrollViewController"/> on the same object come to rest at whole elements.</summary>
public class ScrollPagerRect : Engine.ScrollView
{
    private ScrollViewController? controller;
    private float beginDragPosition;

    public bool isDrag { get; private set; }

    public float ContentAnchoredPosition => Controller.ContentAnchoredPosition;

    private ScrollViewController Controller => controller ??= GetComponent<ScrollViewController>()!;

    public override void BeginDrag(PointerEvent pointer)
    {
        base.BeginDrag(pointer);
        // It may have gone to a view around this one.
        isDrag = IsDragging;
        beginDragPosition = ContentAnchoredPosition;
    }

    public override void EndDrag(PointerEvent pointer)
    {
        base.EndDrag(pointer);
        if (!isDrag)
            return;
        isDrag = false;
        StopMovement();
        Controller.ChangeElementPosition(beginDragPosition, ContentAnchoredPosition);
    }
}
