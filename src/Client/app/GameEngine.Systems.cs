/*
 * Runs one pass of making content ready and reports the outcome to the caller.
 * InitializeEngineSystems takes the request and starts RunSystems, which updates the bundles,
 * loads the master data, makes the game object and loads its sounds and effects, in that order,
 * skipping what was not asked for. Steps leave their outcome in an InitializeConext, and an error
 * keeps the later steps from running. The field _state, shared with the rest of the class, admits
 * one pass at a time, and CompleteSystems calls the waiting callback.
 */
using System.Collections;
using Brannock.AssetBundles;
using Brannock.AssetBundles.Update;
using Engine;
using Game.Events;
using Game.Instruction;

/// <content>What the states ask for on their way: the newest content, the master tables, and what the whole game uses.</content>
public sealed partial class GameEngine
{
    private const string GameTemplateName = "Game";

    private readonly List<Action<bool>?> onLateInitializeCallbacks = [];
    /// <summary>
    /// Kept apart from its copy, so that a later pass can make the game object again without
    /// another bundle request.
    /// </summary>
    private SceneObject? cachedGameTemplate;
    private Game.Game? gameComponent;

    /// <summary>The bundle of the template "Game".</summary>
    [Fill]
    public string GamePrefabBundleName { get; set; } = Game.Const.AssetBundleConst.Game.BundleName;

    /// <summary>All that has been made ready so far.</summary>
    public InitializeFlags initializedSystems { get; private set; }

    /// <summary>Makes ready what the flags name. While that is under way, nothing else can be asked for.</summary>
    /// <param name="initFlags">What is wanted.</param>
    /// <param name="onComplete">
    /// Gets whether all went well. It is not called when the player refuses the download, nor when the update has the game start anew.
    /// </param>
    public void InitializeEngineSystems(InitializeFlags initFlags, Action<bool>? onComplete)
    {
        if (_state == State.EngineSystemsInitializing)
        {
            // The refused caller's onComplete is neither stored nor called.
            Log.Error("[GameEngine]: InitializeEngineSystemsは既に実行中");
            return;
        }

        // Set before the task starts, so a second call is refused at once. IsLateInitialized turns
        // false even after an earlier pass, while IsStartInitialized stays true, since 3 is above
        // 2.
        _state = State.EngineSystemsInitializing;
        onLateInitializeCallbacks.Add(onComplete);
        var progress = TransitionManager?.CurrentTransition?.LoadingProgress ?? new LoadingProgress();
        progress.SetText(Localization.Get("Loading/Loading_Initialize"));
        StartTask(RunSystems(new InitializeConext(initFlags, progress)));
    }

    private IEnumerator RunSystems(InitializeConext context)
    {
        if (context.HasInitFlag(InitializeFlags.UpdateAllBundles))
        {
            // Stays null until the handler delivers the result, which is what the wait below looks
            // for.
            GameUpdateResult? update = null;
            AssetBundles.UpdateBundles(new AssetBundleUpdateCallbackHandler(context.ProgressQueue, ended => update = ended));
            yield return Wait.Until(() => update is not null);
            if (update!.UpdateResult == UpdateStepStatus.Aborted)
            {
                ReturnToTitle();
                yield break;
            }

            ResourceManager?.SetDefaultBundleSource(Game.Const.AssetBundleConst.Sources.PLATFORM);
            context.SetNeedsRestart(update.NeedsRestart);
            context.SetError(update.UpdateResult == UpdateStepStatus.Error);

            // The player has been told, and their answer starts the game anew.
            if (context.IsError)
                yield break;
            // Checked after the error, so a failed update does not restart from here. Both exits
            // leave _state at EngineSystemsInitializing, which refuses further requests on this
            // engine.
            if (context.NeedsRestart)
            {
                var told = new RestartSharedData();
                told.SetValue(RestartSharedData.HashKey.OpeningSkip, true);
                told.SetValue(RestartSharedData.HashKey.BattleReturn, BattleConnectManager.BattleType != BattleType.None);
                GameEngineRestarter.Restart(EngineRestartType.UpdateRestart, told);
                yield break;
            }
        }

        if (context.HasInitFlag(InitializeFlags.MasterData))
            yield return LoadMasterData(context);
        if (!context.IsError)
        {
            context.ProgressQueue.SetText(Localization.Get("Loading/Loading_Initialize"), true);
            if (context.HasInitFlag(InitializeFlags.GamePrefab))
                yield return MakeGame(context);
        }

        // Only failed master data or a missing game object lead here; a failed update has already
        // left above.
        if (context.IsError)
        {
            CompleteSystems(false);
            yield break;
        }

        // These loads run on the game object of this pass or an earlier one. They report no error,
        // so missing sounds do not fail the pass.
        if (context.HasInitFlag(InitializeFlags.LoadTutorialResources))
            yield return gameComponent?.LoadTutorialResources();
        if (context.HasInitFlag(InitializeFlags.LoadCommonResources))
            yield return gameComponent?.LoadCommonResources();
        if (context.HasInitFlag(InitializeFlags.LoadVoices))
            yield return gameComponent?.LoadVoices();
        // Ready comes before the callbacks, so they already see IsLateInitialized as true and may
        // ask for more.
        _state = State.Ready;
        // Flags add up over passes: 6 followed by 32 gives 38.
        initializedSystems |= context.Flags;
        CompleteSystems(true);
    }

    /// <summary>The player would rather not download now.</summary>
    private void ReturnToTitle()
    {
        // Dropped without a call. The state is reset before the title is requested, so that a new
        // pass can be asked for from there.
        onLateInitializeCallbacks.Clear();
        _state = State.StartupInitialized;
        InstructionManager.Instance?.Abandon();
        TransitionManager?.ForceEndTransition();
        StateManager?.ReceiveEvent(new RequestStateChange(Game.Const.StateConst.TOP_SCREEN_STATE));
    }

    private IEnumerator LoadMasterData(InitializeConext context)
    {
        var request = MasterDataManager!.Initialize(context.ProgressQueue);
        yield return Wait.Until(() => request.IsDone);
        yield return null;
        context.SetError(request.IsError);
    }

    private IEnumerator MakeGame(InitializeConext context)
    {
        if (gameComponent.Exists())
            yield break;
        if (!cachedGameTemplate.Exists())
        {
            var request = AssetBundles.RequestAsset<SceneObject>(GamePrefabBundleName, GameTemplateName, false);
            yield return request;
            cachedGameTemplate = request?.GetAsset<SceneObject>();
        }

        // Without a template the whole chain gives null, which marks the error; the cache stays
        // empty and the next pass requests it again.
        gameComponent = cachedGameTemplate?.Copy().GetComponent<Game.Game>();
        context.SetError(gameComponent is null);
    }

    private void CompleteSystems(bool isSuccess)
    {
        if (!isSuccess)
            _state = State.StartupInitialized;
        // Copied and cleared first, because a callback may start a new pass that adds its own;
        // that would break a loop over the live list.
        var callbacks = onLateInitializeCallbacks.ToArray();
        onLateInitializeCallbacks.Clear();
        foreach (var callback in callbacks)
            callback?.Invoke(isSuccess);
    }

    /// <summary>One run: what is wanted, and how it has gone so far.</summary>
    public sealed class InitializeConext(InitializeFlags flags, LoadingProgress progressQueue, Transition? transition = null)
    {
        public InitializeFlags Flags => flags;

        public LoadingProgress ProgressQueue => progressQueue;

        public Transition? Transition => transition;

        public bool IsError { get; private set; }

        public bool NeedsRestart { get; private set; }

        /// <summary>
        /// Asks for all bits of the flag. With flags 6, GamePrefab gives 6 &amp; 4 = 4 and is
        /// wanted, while UpdateAllBundles gives 0 and is not; All, being -1, contains every bit.
        /// </summary>
        public bool HasInitFlag(InitializeFlags flag) => (flags & flag) == flag;

        /// <summary>
        /// Overwrites rather than accumulates, so a later success would erase an earlier error;
        /// RunSystems checks IsError before each step that sets it again.
        /// </summary>
        public void SetError(bool value) => IsError = value;

        public void SetNeedsRestart(bool value) => NeedsRestart = value;
    }
}
