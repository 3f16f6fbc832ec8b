/// <summary>A picture that fills the screen once.</summary>
public sealed class LoginFullScreenData
{
    public string? Url { get; init; }
}
