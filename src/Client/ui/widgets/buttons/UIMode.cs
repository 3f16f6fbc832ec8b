namespace Brannock.UI;

/// <summary>Which of its two sets of switches every button follows.</summary>
public enum UIMode
{
    Primary = 0,
    Secandary = 1,
}
