using System.Globalization;
using Engine;
using Game.Cards;

public static partial class GameUtility
{
    /// <summary>The addresses of the game's web pages.</summary>
    public static class WebviewURL
    {
        private static string Language => GameDatabase.PlayerSettings.CurrentLanguageCode;

        public static string CreateUrl(string category, string pageName) => Page($"{category}/{pageName}");

        public static string Credit() => Page("credit/index.html");

        public static string Help() => Page("help/index.html");

        public static string BattleRule() => Page("battle/index.html");

        public static string Beginner() => Page("beginner/pre_beginner.html");

        public static string DeckTutorial() => Page("initial_deck/index.html");

        public static string SearchTutorial() => Page("guide/guide_card.html");

        public static string Worldview() => Page("world/index.html");

        public static string Tournament() => Page("tournament/index.html");

        public static string VorselGp() => Page("vorsel_gp/index.html");

        public static string Notice() =>
            string.Create(CultureInfo.InvariantCulture, $"{GameDatabase.WebViewConfig.Url}/info/index/{PlatformUtility.GetPlatformId()}/{Language}/info");

        /// <summary>Where players write to the game's staff and can add pictures.</summary>
        public static string InquiryUploadAbleUrl() => GameDatabase.WebViewConfig.InquiryUploadAbleUrl;

        /// <summary>The same without pictures.</summary>
        public static string InquiryNotUploadAbleUrl() => GameDatabase.WebViewConfig.InquiryNotUploadAbleUrl;

        private static string Page(string path) =>
            string.Create(CultureInfo.InvariantCulture, $"{GameDatabase.WebViewConfig.Url}/{Language}/{PlatformUtility.GetPlatformId()}/{path}");
    }

    /// <summary>The addresses of pictures for web pages.</summary>
    public static class ImageURL
    {
        private static string? resourceUrl;

        public static string CardImageUrl(int cardId, CardType cardType)
        {
            // One run has one host for them, whatever a later start of the engine is told.
            resourceUrl ??= GameDatabase.ResourceConfig.Url;
            return string.Create(CultureInfo.InvariantCulture, $"{resourceUrl}/{(cardType == CardType.Shield ? "shield" : "card")}/{cardId}.png");
        }

        /// <summary>An address for which no cache on the way has an answer.</summary>
        public static string Stamp(string address) =>
            address + (address.Contains('?') ? "&t=" : "?t=") + Stage.Current.Clock.Provider.GetLocalNow().ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
    }

    /// <summary>The addresses of the official site.</summary>
    public static class OfficialURL
    {
        /// <summary>Where a friend accepts an invitation.</summary>
        public static string Invitation(string code) => $"{GameDatabase.OfficialConfig.Url}/shotai/invitation?code={Uri.EscapeDataString(code)}";
    }
}
