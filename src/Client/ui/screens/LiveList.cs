using Engine;

namespace Brannock.ScreenManagement;

/// <summary>
/// Keeps an open list in step with what others do: it asks anew every few seconds, for as long as the list is in front and nothing is pressed.
/// </summary>
public sealed class LiveList
{
    private const double Seconds = 5;

    private readonly Component list;

    /// <param name="list">What the player looks at.</param>
    /// <param name="ask">Makes the call without a mask, and without a word while the server cannot be reached.</param>
    public LiveList(Component list, Action ask)
    {
        this.list = list;
        Engine.Timer.Every(Seconds, () =>
        {
            if (IsInFront && Pointer.Press is null)
                ask();
        }, list);
    }

    private static PointerSystem Pointer => Stage.Current.Service<PointerSystem>();

    private bool IsInFront =>
        list.SceneObject.IsActive && Stage.Current.Service<ScreenKeys>().FrontScreen is { } screen && ScreenManager.IsInside(list.SceneObject, screen.SceneObject);

    /// <summary>
    /// The rows as they have come. While the pointer lies on the list, those that are shown keep their order and new ones come below,
    /// so that no row slips away from under it.
    /// </summary>
    /// <param name="shown">The rows that the list has.</param>
    /// <param name="fresh">Those that it gets.</param>
    /// <param name="identify">By what a row is known.</param>
    public List<T> Arrange<T>(IEnumerable<T> shown, IEnumerable<T> fresh, Func<T, object?> identify)
    {
        if (!Pointer.HitAll(Pointer.Position).Exists(hit => ScreenManager.IsInside(hit.Object, list.SceneObject)))
            return [.. fresh];
        var places = shown.Select(identify).ToList();
        return [.. fresh.OrderBy(row => places.IndexOf(identify(row)) is >= 0 and var place ? place : int.MaxValue)];
    }
}
