using System.Globalization;
using Brannock.UI;

namespace Game.CardFilter;

/// <summary>One end of a range.</summary>
public sealed class DropDownFilter : Rtx_DropDownBase
{
    /// <summary>The chosen number; none before there is any to choose.</summary>
    public int? Number => int.TryParse(CaptionText, CultureInfo.InvariantCulture, out var number) ? number : null;
}
