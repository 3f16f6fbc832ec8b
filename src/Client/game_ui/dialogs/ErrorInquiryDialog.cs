using Brannock.UI;
using Engine;

/// <summary>Says that only the game's staff can help, and leads to them.</summary>
public sealed class ErrorInquiryDialog : CommonDialog
{
    [Fill]
    private ButtonBase inquiryButton;

    protected override void onStart() => inquiryButton.SetClickCallback(InquiryConfirmDialog.OpenInquiry);
}
