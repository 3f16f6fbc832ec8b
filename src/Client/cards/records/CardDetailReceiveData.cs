using System.Globalization;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>What the player has of a card or shield, and what players think of it.</summary>
public sealed class CardDetailReceiveData
{
    [JsonProperty("possession_num")]
    public int PosessionNum;

    [JsonProperty("bookmarked")]
    public bool Bookmarked;

    [JsonProperty("review")]
    public ReviewData? Review;

    /// <summary>The ratings of a card, with some of its reviews.</summary>
    public sealed class ReviewData
    {
        /// <summary>How many have given one star, two, and so on.</summary>
        [JsonProperty("star_counts")]
        public Dictionary<string, int>? StarCounts = [];

        [JsonProperty("star_average")]
        public float StarAverage;

        /// <summary>In half stars.</summary>
        [JsonProperty("star_round_average")]
        public float StarRoundAverage;

        /// <summary>0 while the player has not rated the card.</summary>
        [JsonProperty("my_star")]
        public int MyStar;

        [JsonProperty("review_num")]
        public int ReviewNum;

        /// <summary>Null stands for a review that was deleted meanwhile.</summary>
        [JsonProperty("comments")]
        public Comment?[]? Comments;

        [JsonProperty("my_comment")]
        public Comment? MyComment;

        public ReviewData()
        {
        }

        /// <summary>The copy shares the counts and the reviews.</summary>
        public ReviewData(ReviewData other)
        {
            StarCounts = other.StarCounts;
            StarAverage = other.StarAverage;
            StarRoundAverage = other.StarRoundAverage;
            MyStar = other.MyStar;
            ReviewNum = other.ReviewNum;
            Comments = other.Comments;
            MyComment = other.MyComment;
        }

        public Comment? ExtractMyCommentFromList() =>
            Comments?.FirstOrDefault(comment => comment?.OpenId.ToString("D10", CultureInfo.InvariantCulture) == GameDatabase.Player.OpenID);
    }

    /// <summary>One player's review.</summary>
    public sealed class Comment
    {
        [JsonProperty("review_id")]
        public int ReviewId;

        [JsonProperty("date")]
        public DateTime Date;

        [JsonProperty("card_set_name")]
        public string cardSetName = "";

        [JsonProperty("open_id")]
        public int OpenId;

        [JsonProperty("user_name")]
        public string UserName = "";

        /// <summary>The writer's level.</summary>
        [JsonProperty("level")]
        public int Level;

        [JsonProperty("star")]
        public int Star;

        [JsonProperty("likes")]
        public int Likes;

        [JsonProperty("text")]
        public string Text = "";

        [JsonProperty("deck")]
        public Deck? Deck;

        /// <summary>Whether the player has liked it.</summary>
        [JsonProperty("liked")]
        public bool Liked;

        /// <summary>Whether the player has reported it.</summary>
        [JsonProperty("reported")]
        public bool Reported;
    }

    /// <summary>A deck that comes with a review. Its slot numbers are another player's, and may be anything.</summary>
    public sealed class Deck
    {
        [JsonProperty("name")]
        public string Name = "";

        [JsonProperty("cards")]
        public Game.Cards.Cards[] Cards = [];

        [JsonProperty("shields")]
        public Game.Cards.Shields[] Shields = [];
    }
}
