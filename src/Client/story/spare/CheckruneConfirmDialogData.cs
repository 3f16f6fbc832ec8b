/// <summary>For a <see cref="CheckruneConfirmDialog"/>.</summary>
public sealed class CheckruneConfirmDialogData(CheckruneData puzzle) : SoloConfirmDialogData(puzzle);
