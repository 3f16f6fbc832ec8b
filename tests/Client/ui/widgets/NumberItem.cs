/*
 * Keeps only the index that OnUpdateItems hands over and never reads the data, so a test also sees
 * indexes outside it.
 */
using Brannock.ScrollView;
using Engine;

namespace Client.Tests;

/// <summary>Shows a number of an <see cref="IntScrollData"/>.</summary>
public sealed class NumberItem : Component, IScrollUpdater
{
    public int Index { get; private set; }

    public void SetActive(bool value) => SceneObject.SetActive(value);

    public void OnSetupItems(Action<int>? callback)
    {
    }

    public void OnUpdateItems(ScrollData scrollData, int index) => Index = index;
}
