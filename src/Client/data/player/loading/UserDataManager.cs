/*
 * Fetches the player's start data in one call, spreads it over GameDatabase and the cache, and
 * opens accounts for new players. LoadUserData creates the request object that its caller can wait
 * on, then PostHomePepareRequest sends the call. TryApply checks and stores the answer, and End
 * settles the request object before it runs the callback. A reload through PostHomePepareRequest
 * alone settles the same object again, while RegisterUser touches neither that object nor
 * GameDatabase.
 */
using Brannock.Network;
using Brannock.Network.Http;
using Brannock.Utility;
using Engine;
using Requests.Http;

/// <summary>Brings the player from the server into <see cref="GameDatabase"/>, as the start of the game needs them, and registers new ones.</summary>
public sealed class UserDataManager : Component, IEngineInitializable
{
    private static readonly SoleInstance<UserDataManager> instance = new("[UserDataManager]: Multiple instance detected!");

    /// <summary>
    /// Null until LoadUserData runs; a reload before that only runs its callback.
    /// </summary>
    private LoadUserDataRequest? loadRequest;

    public static UserDataManager? Instance => instance.Current;

    public bool IsInitialized => loadRequest is { IsDone: true, IsError: false };

    public IGameEngineInitRequest Initialize(LoadingProgress? progressQueue = null) => LoadUserData(progressQueue);

    public LoadUserDataRequest LoadUserData(LoadingProgress? progressQueue)
    {
        // Must be set before the call goes out, because End settles whatever request this field
        // holds.
        loadRequest = new LoadUserDataRequest();
        PostHomePepareRequest(null);
        return loadRequest;
    }

    /// <summary>Loads the player anew. The callback runs when the call has ended, well or not.</summary>
    public void PostHomePepareRequest(Action? onComplete)
    {
        // The answer is stored inside TryApply, which is passed as the check, so the success
        // callback ignores the data and only ends the load.
        new ApiCall(GameUrlBuilder.Home.Prepare()) { OnFailure = () => End(false) }.Send<HomePrepareReceiveData>(_ => End(true), TryApply);

        void End(bool isLoaded)
        {
            if (isLoaded)
                loadRequest?.LoadDone();
            else
                loadRequest?.SetError(true);
            onComplete?.Invoke();
        }
    }

    /// <summary>Opens an account for a new player and makes this device theirs.</summary>
    public void RegisterUser(string playerName, string language, Action<HttpResponseBase>? onRegisterResponseCallback)
    {
        // If Initialize gives no request, the callback gets an error response at once, before this
        // method returns.
        var server = NetworkManager.GetNetworkHttpServer()!;
        var player = new RegisterSessionArgs(server, ClientIdHelper.ClientId, PlatformUtility.GetPlatformId(), SystemUtils.DeviceModel, playerName, language);
        if (server.Session!.Initialize(player) is { } request)
            request.OnCompleted += done => onRegisterResponseCallback?.Invoke(done.Response!);
        else
            onRegisterResponseCallback?.Invoke(HttpResponse.ErrorResponse());
    }

    public void Shutdown()
    {
    }

    protected override void OnCreated() => instance.TryBecome(this);

    /// <summary>Fills the player. The order counts: whoever follows them hears of the change before the cards are new.</summary>
    private static void Apply(HomePrepareReceiveData data, HomePrepareReceiveData.UserAttributes attributes, HomePrepareReceiveData.Ranking ranking)
    {
        Replace(GameDatabase.MasterRecycleList, data.MasterRecycleBase);
        Replace(GameDatabase.MasterCraftList, data.MasterCraftBase);

        var player = GameDatabase.Player;
        player.SetCurrentBattlePoint(attributes.CurrentBp, attributes.CurrentRp);
        player.SetPointRank(data.Position);
        player.SetName(attributes.Name ?? "");
        player.SetPlateId(attributes.PlateId);
        player.SetLevel(attributes.Level);
        player.SetExp(attributes.Exp);
        player.SetNextExp(attributes.NextLevelupExp);
        player.SetCrystal(attributes.FreeCrystal, attributes.TollCrystal);
        player.SetMedals(attributes.Medal);
        player.SetRank(ranking.Rank.Grade, ranking.Rank.Level);
        player.SetWin(ranking.Win.Current, 0, ranking.Win.Requirement);
        player.SetLose(ranking.Loss.Current, 0, ranking.Loss.Requirement);
        // Null for a player without a guild, whereas null card, shield or master lists leave the
        // old ones in place.
        player.SetGuildId(data.Guild?.GuildId);
        player.SetBattleWatchingAllow(attributes.BattleWatchingAllow);

        // Takes the count from the top of the answer, not the field of the same name in the
        // attributes.
        GameDatabase.DeckList.Initialize(data.MaxDeckNum);
        GameDatabase.DeckList.SetGameDeckLimit(data.GameDeckLimit);
        GameDatabase.UpdatePlayer();
        if (data.UserCards is { } cards)
            GameDatabase.UserCard.SetCardData(cards);
        if (data.UserShields is { } shields)
            GameDatabase.UserCard.SetShieldData(shields);

        // The home screen takes the decks from there.
        GameCacheUtils.SetData(CacheName.RESPONS_DATA, data.Decks);
    }

    /// <summary>
    /// Refills the same list object, so references to it see the new rows. Null keeps the old rows;
    /// an empty array removes them.
    /// </summary>
    private static void Replace<T>(List<T> list, T[]? rows)
    {
        if (rows is null)
            return;
        list.Clear();
        list.AddRange(rows);
    }

    private static bool TryApply(HomePrepareReceiveData data)
    {
        // Without attributes or ranking nothing is touched.
        if (data.Attributes is not { Ranking: { } ranking } attributes)
            return false;
        try
        {
            // A card or shield id that occurs twice makes ToDictionary throw an ArgumentException,
            // which ends as false; values set before that stay.
            Apply(data, attributes, ranking);
            return true;
        }
        catch (ArgumentException error)
        {
            Log.Error($"[UserDataManager]: {error.Message}");
            return false;
        }
    }
}
