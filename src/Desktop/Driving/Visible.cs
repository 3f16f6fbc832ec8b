using System.Globalization;
using System.Numerics;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Battle;

namespace Desktop.Driving;

/// <summary>What the player can see at this moment, found by name: "Name", "Parent/Name", or "Name#3" for the third of that name.</summary>
internal static class Visible
{
    public static SceneObject? Find(string name)
    {
        var number = 1;
        var mark = name.LastIndexOf('#');
        if (mark > 0 && int.TryParse(name[(mark + 1)..], NumberStyles.None, CultureInfo.InvariantCulture, out number))
            name = name[..mark];
        var path = name.Split('/');
        foreach (var thing in All())
        {
            if (Matches(thing, path) && --number == 0)
                return thing;
        }

        return null;
    }

    public static IEnumerable<string> Names() => FromTheFront().Where(thing => thing.Components.Count > 0).Select(thing => thing.Name);

    public static IEnumerable<string> Texts() => FromTheFront().Select(thing => Read(thing.GetComponent<Label>())).OfType<string>();

    /// <summary>The text of the first label at or below the named object.</summary>
    public static string? TextOf(string name) => Read(Find(name)?.GetComponentBelow<Label>());

    /// <summary>The window pixel in the middle of the named object.</summary>
    public static Vector2? CenterOf(string name) => Find(name) is { } thing && TryPlace(thing, out var area) ? area.Center : null;

    /// <summary>In window pixels; empty for what has no place on the screen.</summary>
    public static Rect AreaOf(SceneObject thing) => TryPlace(thing, out var area) ? area : default;

    /// <summary>What keeps the pointer from touching an object, or null and the window pixel at which to touch it.</summary>
    public static string? Obstacle(SceneObject target, out Vector2 place)
    {
        if (!TryPlace(target, out var area))
        {
            place = default;
            return "it has no place on the screen";
        }

        place = area.Center;
        var window = new Rect(0, 0, Display.Current.Width, Display.Current.Height);
        if (!window.Contains(place))
            return "it is outside the window";
        if (target.GetComponentAbove<ScreenBase>() is { IsOpening: true })
            return "its dialog is still opening";
        if (!OpacityGroup.EnablesControls(target))
            return "its controls are off";
        if (target.GetComponentAbove<ButtonBase>() is { IsUnread: true })
            return "nobody can have read it yet";
        var hits = Stage.Current.Service<PointerSystem>().HitAll(place);

        // The areas of a battle's gestures let touches through to the field.
        if (hits.Select(hit => hit.Object).FirstOrDefault(hit => hit == target || hit.Tag != BattleGesture.DisplayTag) is not { } front)
            return "it takes no touches";
        return IsAtOrBelow(front, target) || IsAtOrBelow(target, front) ? null : $"{front} lies over it";
    }

    /// <summary>
    /// Every visible object that has components, on a line of its own and indented under the nearest such object above it: name, components, text and
    /// rectangle in window pixels from the top left.
    /// </summary>
    public static IEnumerable<string> Describe()
    {
        foreach (var thing in All())
        {
            if (thing.Components.Count == 0)
                continue;
            var depth = 1;
            for (var above = thing.Parent; above is not null; above = above.Parent)
                depth += above.Components.Count > 0 ? 1 : 0;
            var kinds = string.Join(" ", thing.Components.Select(KindOf));
            var text = thing.GetComponent<Label>() is { } label ? $" \"{label.Text}\"" : "";
            var place = TryPlace(thing, out var area)
                ? string.Create(CultureInfo.InvariantCulture, $" [{area.X:0} {Display.Current.Height - area.Top:0} {area.Width:0} {area.Height:0}]")
                : "";
            yield return $"{new string(' ', depth * 2)}{thing.Name} ({kinds}){text}{place}";
        }
    }

    /// <summary>A journey has one line for a text, with plain blanks, whatever keeps words together or ends a line.</summary>
    private static string? Read(Label? label) => label?.Text.Replace('\u00A0', ' ').ReplaceLineEndings(" ");

    /// <summary>A canvas in the 3D world is told apart, since all others fill the window.</summary>
    private static string KindOf(Component component) => component is Canvas { StandsInWorld: true } ? "WorldCanvas" : component.GetType().Name;

    /// <summary>The rectangle around an object in window pixels, y up.</summary>
    private static bool TryPlace(SceneObject thing, out Rect area)
    {
        area = default;
        var canvas = thing.GetComponentAbove<Canvas>();
        if ((canvas.Exists() ? canvas.SeenBy : WorldCamera(thing)) is not { } camera)
            return false;
        var own = thing.Transform.Rect;
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        foreach (var corner in (ReadOnlySpan<Vector2>)[own.Min, own.Max, new(own.X, own.Top), new(own.Right, own.Y)])
        {
            var pixel = camera.WorldToScreen(thing.Transform.ToWorld(new Vector3(corner, 0)));
            min = Vector2.Min(min, new Vector2(pixel.X, pixel.Y));
            max = Vector2.Max(max, new Vector2(pixel.X, pixel.Y));
        }

        area = Rect.Between(min, max);
        return true;
    }

    private static Camera? WorldCamera(SceneObject thing) =>
        Stage.Current.Service<Renderer>().Cameras.FirstOrDefault(camera => camera.FieldOfView > 0 && camera.Shows(thing));

    private static bool Matches(SceneObject thing, string[] path)
    {
        if (thing.Name != path[^1])
            return false;
        var above = thing.Parent;
        for (var i = path.Length - 2; i >= 0; i--)
        {
            while (above is not null && above.Name != path[i])
                above = above.Parent;
            if (above is null)
                return false;
            above = above.Parent;
        }

        return true;
    }

    private static bool IsAtOrBelow(SceneObject? thing, SceneObject above)
    {
        for (; thing is not null; thing = thing.Parent)
        {
            if (thing == above)
                return true;
        }

        return false;
    }

    private static IEnumerable<SceneObject> All()
    {
        var scenes = Stage.Current.Scenes;
        return scenes.Open.Append(scenes.Kept).SelectMany(scene => scene.Roots).SelectMany(Active);
    }

    /// <summary>What belongs to the front screen comes first, and last what belongs to none. A screen opens over those before it.</summary>
    private static IEnumerable<SceneObject> FromTheFront() =>
        All().GroupBy(thing => thing.GetComponentAbove<ScreenBase>()).Reverse().OrderBy(screen => screen.Key is null).SelectMany(screen => screen);

    private static IEnumerable<SceneObject> Active(SceneObject thing)
    {
        if (!thing.IsActive)
            yield break;
        yield return thing;
        foreach (var child in thing.Children)
        {
            foreach (var below in Active(child))
                yield return below;
        }
    }
}
