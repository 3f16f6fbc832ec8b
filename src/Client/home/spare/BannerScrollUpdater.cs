using Brannock.AdvScroll;

/// <summary>For banners that were laid out by hand and stay as they are.</summary>
public sealed class BannerScrollUpdater : AdvScrollUpdaterBase;
