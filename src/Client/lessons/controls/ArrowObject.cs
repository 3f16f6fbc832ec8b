using System.Numerics;
using Brannock.ObjectPool;
using Engine;

namespace Game.Instruction;

/// <summary>Points at a control or at a place of the field. Its rectangle is what it points at.</summary>
public sealed class ArrowObject : ObjectPoolBase
{
    private bool isRemoved;
    private Vector3? fieldPoint;

    public enum AnchorState
    {
        MiddleCenter = 0,
        MiddleLeft = 1,
        MiddleRight = 2,
        TopCenter = 3,

        /// <summary>The same as <see cref="TopCenter"/>; lessons count on it.</summary>
        TopLeft = 4,
        TopRight = 5,
        BottomCenter = 6,
        BottomLeft = 7,
        BottomRight = 8,
    }

    public override bool IsRelease => isRemoved;

    public override void InitializeActivated(bool visible)
    {
        base.InitializeActivated(visible);
        isRemoved = false;
    }

    public void Remove() => isRemoved = true;

    /// <summary>Places it on the screen by x and y, or over a point of the field. Without a parent it stands on the main canvas.</summary>
    public void SetUp(float x, float y, float z, float width, float height, float rotationZ, AnchorState anchorState, bool is3DPos, Transform? parent)
    {
        SceneObject.SetParent(parent?.SceneObject ?? UIManager.MainCanvas!.SceneObject, true);
        setOriginTransform();
        if (AnchorOf(anchorState) is { } anchor)
            Transform.AnchorMin = Transform.AnchorMax = anchor;
        Transform.LocalAngles = Transform.LocalAngles with { Z = rotationZ };
        Transform.SetSize(new Vector2(width, height));
        fieldPoint = is3DPos ? new Vector3(x, y, z) : null;
        Transform.AnchoredPosition = new Vector2(x, y);
        FollowField();
    }

    /// <summary>The player can zoom and move the view.</summary>
    protected override void OnLateUpdated() => FollowField();

    private static Vector2? AnchorOf(AnchorState state) => state switch
    {
        AnchorState.MiddleCenter => new(0.5f, 0.5f),
        AnchorState.MiddleLeft => new(0, 0.5f),
        AnchorState.MiddleRight => new(1, 0.5f),
        AnchorState.TopCenter or AnchorState.TopLeft => new(0.5f, 1),
        AnchorState.TopRight => new(1, 1),
        AnchorState.BottomCenter => new(0.5f, 0),
        AnchorState.BottomLeft => new(0, 0),
        AnchorState.BottomRight => new(1, 0),
        _ => null,
    };

    private void FollowField()
    {
        if (fieldPoint is { } point && Battle.BattleCameraManager.Instance is { } cameras)
            Transform.Position = cameras.FieldToUI(point, SceneObject.Parent!.Transform.Position);
    }
}
