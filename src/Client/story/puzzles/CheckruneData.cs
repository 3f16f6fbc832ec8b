using Engine;
using Game.Const;
using Requests.Http;

/// <summary>A position that is to be won in one turn.</summary>
public sealed class CheckruneData(CheckruneEntry entry) : SoloListData(entry)
{
    private const string FallbackPicture = "0";

    public int CheckruneId { get; } = entry.CheckruneId;

    public bool isClear { get; } = entry.IsClear;

    public override bool IsWon => isClear;

    public Sprite? BackgroundSprite { get; private set; }

    /// <summary>Calls back when <see cref="BackgroundSprite"/> is there; never if even the fallback is missing.</summary>
    public void LoadBackgroundSprite(Action callback)
    {
        if (BackgroundSprite is not null)
        {
            callback();
            return;
        }
        GameUtility.LoadSpriteOrStandIn(AssetBundleConst.Checkrune.BundleName, $"{CheckruneId}", FallbackPicture, sprite =>
        {
            BackgroundSprite = sprite;
            if (sprite is not null)
                callback();
        });
    }
}
