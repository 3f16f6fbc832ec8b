using Brannock.UI;

namespace Brannock.AdvScroll;

/// <summary>Shows one item of a list, another one whenever its row has moved on.</summary>
public interface IAdvScrollUpdater
{
    void OnSetup(int index, AdvScrollData? scrollData, ScrollOption scrollOption);

    void OnUpdate(int index, AdvScrollData? scrollData, ScrollOption scrollOption);
}
