namespace Brannock.ScreenManagement;

/// <summary>Which history of screens belongs to a manager.</summary>
public enum HistoryType
{
    Non = 0,
    Main = 1,
    Dialog = 2,
}
