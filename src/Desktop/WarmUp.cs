using System.Text.RegularExpressions;
using Engine;
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>The first use of a library takes far longer than any later one. These happen on other threads while the window opens.</summary>
internal static class WarmUp
{
    public static void Begin()
    {
        FontAsset.Prepare();
        Task.Run(() => JToken.Parse("""{"Numbers":[1],"Text":""}""").ToObject<Sample>());
        Task.Run(() => Regex.IsMatch("warm", "w.*"));
    }

    private sealed class Sample
    {
        public List<int> Numbers { get; set; } = [];

        public string Text { get; set; } = "";
    }
}
