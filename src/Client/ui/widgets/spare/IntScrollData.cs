/*
 * Reads straight from the list it was given, without a copy, so later changes to that list show
 * here.
 */
namespace Brannock.ScrollView;

/// <summary>A list of numbers.</summary>
public sealed class IntScrollData(List<int> dataList) : ScrollData
{
    public int Count => dataList.Count;

    public int GetDataAs(int index) => dataList[index];
}
