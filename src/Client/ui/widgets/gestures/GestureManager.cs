using System.Numerics;
using Brannock.CameraController;
using Engine;

namespace Brannock.Gesture;

/// <summary>
/// Brings gestures to the objects that they are made on: those that carry the tag <see cref="GestureTag"/> and have a component that listens.
/// What lies on a canvas comes before flat things, and those before things in space. It also keeps the gestures that objects have for themselves.
/// </summary>
public sealed class GestureManager : Component
{
    public const string GestureTag = "Palmo";

    /// <summary>How far beside a flat thing a finger still hits it, in world units.</summary>
    private const float FingerRadius = 0.1f;

    private static GestureManager? instance;

    /// <summary>The object on which the present drag began.</summary>
    private SceneObject? draggingObject;

    /// <summary>Turns points of the screen into those of the world. The main camera is used by default.</summary>
    [Fill]
    private Camera? camera;

    [Fill]
    private GestureConfig Config = new();

    public static GestureManager? Instance => instance.Exists() ? instance : null;

    [Fill]
    public bool RayHit2dEnabled { get; set; } = true;

    [Fill]
    public bool RayHit3dEnabled { get; set; } = true;

    [Fill]
    public bool RayUIEnabled { get; set; } = true;

    public TapGesture TapGesture { get; } = new();

    public TapGesture DoubleTapGesture { get; } = new();

    public SwipeGesture SwipeGesture { get; } = new();

    public PinchGesture PinchGesture { get; } = new();

    public LongPressGesture DragGesture { get; } = new();

    public LongPressGesture LongTapGesture { get; } = new();

    public ShakeGestureRecognizer ShakeGesture { get; } = new();

    public List<GestureUnit> GestureUnitList { get; } = [];

    /// <summary>The camera through which things are touched.</summary>
    public Camera? Camera
    {
        get
        {
            if (!camera.Exists())
                camera = MainCamera.Find();
            return camera;
        }
    }

    private static GestureSystem Host => Stage.Current.Service<GestureSystem>();

    /// <summary>The first touch of a step; an empty one when there is none.</summary>
    public static GestureTouch FirstTouch(IReadOnlyList<GestureTouch> touches) => touches.Count > 0 ? touches[0] : default;

    /// <summary>Everything on canvases under a point of the screen, topmost first.</summary>
    public static List<PointerHit> GetRaycastHitUIAll(Vector2 position)
    {
        if (UIManager.Instance is not { } manager)
            return [];
        var hits = manager.UIEventSystem.HitAll(position);
        hits.RemoveAll(static hit => hit.Object.GetComponent<Graphic>() is null);
        return hits;
    }

    public static List<PointerHit> GetRaycastHitUIAll(Vector3 position) => GetRaycastHitUIAll(new Vector2(position.X, position.Y));

    public static List<PointerHit> GetRaycastHitUIAll(GestureTouch touch) => GetRaycastHitUIAll(touch.Position);

    /// <summary>The topmost thing on a canvas under a point of the screen.</summary>
    public static PointerHit? GetRaycastHitUI(Vector2 position) => First(GetRaycastHitUIAll(position));

    public static PointerHit? GetRaycastHitUI(Vector3 position) => First(GetRaycastHitUIAll(position));

    public static PointerHit? GetRaycastHitUI(GestureTouch touch) => First(GetRaycastHitUIAll(touch));

    /// <summary>The flat things under a touch, those in front first.</summary>
    public static List<PointerHit> GetRaycastHitAll2D(GestureTouch touch)
    {
        if (Instance?.Camera is not { } camera)
            return [];
        var point = camera.ScreenToWorld(new Vector3(touch.Position, 0));
        return TouchArea2D.HitAll(new Vector2(point.X, point.Y), FingerRadius);
    }

    public static PointerHit? GetRaycastHit2D(GestureTouch touch) => First(GetRaycastHitAll2D(touch));

    /// <summary>The things in space under a touch, nearest first.</summary>
    public static List<PointerHit> GetRaycastHitAll(GestureTouch touch) =>
        Instance?.Camera is { } camera ? Stage.Current.Service<Renderer>().HitAll(touch.Position, camera) : [];

    public static PointerHit? GetRaycastHit(GestureTouch touch) => First(GetRaycastHitAll(touch));

    /// <summary>Whether an object keeps touches from what lies behind it; null where it does as its kind does.</summary>
    public static bool? CaptureGestureHandler(SceneObject touched)
    {
        if (touched.Tag == GestureTag)
            return false;
        return touched.Name.StartsWith("NoPass", StringComparison.Ordinal) ? true : null;
    }

    public void SetCamera(Camera? newCamera) => camera = newCamera;

    /// <summary>Lets a gesture work until its owner is gone. False when it does already.</summary>
    public bool AddUnit(GestureUnit unit)
    {
        if (GestureUnitList.Contains(unit))
            return false;
        if (unit.Gesture is not null)
            Host.Add(unit.Gesture);
        else
            ShakeGesture.Updated += unit.ShakeCallbackFunc;
        GestureUnitList.Add(unit);
        return true;
    }

    public bool RemoveUnit(GestureUnit unit)
    {
        if (unit.Gesture is not null)
            Host.Remove(unit.Gesture);
        else
            ShakeGesture.Updated -= unit.ShakeCallbackFunc;
        return GestureUnitList.Remove(unit);
    }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Log.Info("The gesture singleton is already set up; no further ones are needed.");
            SceneObject.Destroy();
            return;
        }

        instance = this;
    }

    protected override void OnStarted()
    {
        DoubleTapGesture.Taps = 2;
        DragGesture.MinimumDuration = Config.DragMinimumDurationSeconds;
        LongTapGesture.MinimumDuration = Config.LongTapMinimumDurationSeconds;
        SwipeGesture.DirectionThreshold = Config.SwipeDirectionThreshold;
        TapGesture.MustFailFirst = DoubleTapGesture;
        Add<TapGesture, IPalmoDoubleTapCallback>(DoubleTapGesture, false, static (to, gesture) => to.DoubleCallback(gesture, gesture.Touches));
        DragGesture.RunsWithOthers = true;
        DragGesture.Updated.Add(_ => ForwardDrag());
        Host.Add(DragGesture);
        Add<PinchGesture, IPalmoPinchCallback>(PinchGesture, true, static (to, gesture) => to.PinchCallback(gesture, gesture.Touches));
        Add<LongPressGesture, IPalmoLongTapCallback>(LongTapGesture, true, static (to, gesture) => to.LongTapCallback(gesture, gesture.Touches));
        Add<SwipeGesture, IPalmoSwipeCallback>(SwipeGesture, true, static (to, gesture) => to.SwipeCallback(gesture, gesture.Touches));
        Add<TapGesture, IPalmoTapCallback>(TapGesture, true, static (to, gesture) => to.TapCallback(gesture, gesture.Touches));
        Host.Captures = CaptureGestureHandler;
    }

    protected override void OnUpdated()
    {
        for (var i = 0; i < GestureUnitList.Count; i++)
        {
            if (GestureUnitList[i].IsRemove)
                RemoveUnit(GestureUnitList[i--]);
        }

        ShakeGesture.Call();
    }

    protected override void OnDestroyed()
    {
        if (!ReferenceEquals(instance, this))
            return;
        instance = null;
        foreach (var unit in GestureUnitList.ToArray())
            RemoveUnit(unit);
        foreach (var gesture in (Engine.Gesture[])[TapGesture, DoubleTapGesture, SwipeGesture, PinchGesture, DragGesture, LongTapGesture])
            Host.Remove(gesture);
        Host.Captures = null;
        LockUI(false);
    }

    private static PointerHit? First(List<PointerHit> hits) => hits.Count > 0 ? hits[0] : null;

    private static void Forward<TGesture, TCallback>(TGesture gesture, SceneObject? touched, Action<TCallback, TGesture> call)
        where TGesture : Engine.Gesture
        where TCallback : class
    {
        if (touched.Exists() && touched.Tag == GestureTag && touched.GetComponent<TCallback>() is { } callback && MayGoOn(gesture, touched))
            call(callback, gesture);
        if (gesture.State is GestureState.Ended or GestureState.Failed)
            LockUI(false);
    }

    /// <summary>Asks the touched object whether a gesture may go on, and whether the UI hears of the touch meanwhile.</summary>
    private static bool MayGoOn(Engine.Gesture gesture, SceneObject touched)
    {
        if (gesture.State is not (GestureState.Began or GestureState.Executing))
            return true;
        var eventSystemLock = touched.GetComponent<IPalmoEventSystemLock>();
        var isRefused = eventSystemLock?.ConditionFailGesture() == true;
        LockUI(eventSystemLock is not null && !isRefused);
        return !isRefused;
    }

    private static void LockUI(bool isLocked)
    {
        if (UIManager.Instance is { } manager)
            manager.EventSystemForceLocked = isLocked;
    }

    private void Add<TGesture, TCallback>(TGesture gesture, bool runsWithOthers, Action<TCallback, TGesture> call)
        where TGesture : Engine.Gesture
        where TCallback : class
    {
        gesture.RunsWithOthers = runsWithOthers;
        gesture.Updated.Add(_ => Forward(gesture, TouchedObject(FirstTouch(gesture.Touches)), call));
        Host.Add(gesture);
    }

    private void ForwardDrag()
    {
        if (DragGesture.State == GestureState.Began)
        {
            // A quick hand has left the object by now.
            var start = FirstTouch(DragGesture.Touches).Position - DragGesture.Distance;
            draggingObject = TouchedObject(new GestureTouch(start, start));
            if (draggingObject?.Tag != GestureTag)
            {
                draggingObject = null;
                DragGesture.Reset();
                return;
            }
        }

        Forward<LongPressGesture, IPalmoDragCallback>(DragGesture, draggingObject, static (to, gesture) => to.DragCallback(gesture, gesture.Touches));
        if (DragGesture.State is GestureState.Ended or GestureState.Failed)
            draggingObject = null;
    }

    private SceneObject? TouchedObject(GestureTouch touch) =>
        (RayUIEnabled ? GetRaycastHitUI(touch)?.Object : null)
        ?? (RayHit2dEnabled ? GetRaycastHit2D(touch)?.Object : null)
        ?? (RayHit3dEnabled ? GetRaycastHit(touch)?.Object : null);

    [Fill]
    public sealed class GestureConfig
    {
        /// <summary>How long a finger rests before it drags.</summary>
        public float DragMinimumDurationSeconds { get; set; } = 0.1f;

        public float LongTapMinimumDurationSeconds { get; set; } = 1;

        /// <summary>How many times longer a swipe must be than its deviation to the side.</summary>
        public float SwipeDirectionThreshold { get; set; } = 1;
    }
}
