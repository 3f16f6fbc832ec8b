using Brannock.AdvScroll;

namespace Brannock.Gallery;

/// <summary>An item of the gallery's lists. Its texts are ready, so that a row that shows it makes none.</summary>
internal sealed record GalleryItem(int Number, string Name, string Note)
{
    public static AdvScrollData MakeList(string name, int count) =>
        AdvScrollUtility.GetScrollData(Enumerable.Range(1, count).Select(number => new GalleryItem(number, $"{name} {number:N0}", $"{count:N0} のうちの {number:N0} 番目")).ToList());
}
