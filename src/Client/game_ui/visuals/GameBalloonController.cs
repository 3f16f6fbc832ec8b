/*
 * Hands each listed balloon the one hint of the server's data that its type selects. A null or
 * empty hint hides the balloon, so every update also takes away hints that have ended.
 */
using Engine;
using Requests.Http;

/// <summary>Shows the server's hints over the buttons of the menus.</summary>
public sealed class GameBalloonController : Component
{
    [Fill]
    public List<GameBalloon> BalloonList { get; set; } = [];

    public void UpdateBalloon(BalloonEntry data)
    {
        foreach (var balloon in BalloonList)
        {
            // A type without a case gets null and stays hidden, so a new type needs its own case.
            balloon.Setup(balloon.BalloonType switch
            {
                GameBalloonType.Deck => data.FooterDeck,
                GameBalloonType.Shop => data.FooterShop,
                GameBalloonType.Social => data.FooterSocial,
                GameBalloonType.Search => data.FooterSearch,
                GameBalloonType.Single => data.Single,
                GameBalloonType.Versus => data.Versus,
                _ => null,
            });
        }
    }

    public void Hide()
    {
        foreach (var balloon in BalloonList)
            balloon.Setup(null);
    }
}
