namespace Brannock.ScrollView;

/// <summary>Shows one item of a <see cref="ScrollViewController"/>.</summary>
public interface IScrollUpdater
{
    void SetActive(bool value);

    void OnSetupItems(Action<int>? callback);

    void OnUpdateItems(ScrollData scrollData, int index);
}
