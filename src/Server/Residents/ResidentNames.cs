/*
 * Lists the names from which Population makes the residents, one resident for each name.
 */
namespace Server.Residents;

internal static class ResidentNames
{
    /// <summary>
    /// Population shuffles this list with a fixed seed, so a changed name count or order gives new
    /// worlds other strengths for the same names. Worlds that have residents keep theirs. Names in
    /// plain ASCII register as "en", the others as "ja". Splitting on '\r' too allows for either
    /// kind of line end in the source.
    /// </summary>
    public static IReadOnlyList<string> All { get; } =
        """
        Acorn Alder Amber Aster Basil Beacon Birch Bramble Breeze Brook Burrow Cairn Cedar Cinder Clover Cobalt Comet Coral Crease Cricket
        Dapple Dewdrop Drift Dune Echo Fawn Fable Fennel Fern Finch Flint Foxglove Gale Garnet Ginger Glade Hazel Heather Heron Holly
        Indigo Inkwell Iris Ivy Jasper Juniper Kestrel Kite Lantern Lark Laurel Linden Lotus Maple Marble Meadow Mica Minnow Moss Nettle
        Nimbus Nutmeg Ochre Olive Onyx Otter Parsley Pebble Pepper Pinwheel Pumpkin Plover Poppy Quill Quince Raven Reed Ripple Robin Rowan
        Saffron Sage Sorrel Sparrow Spruce Starling Tansy Teal Thimble Thistle Tinder Topaz Tulip Umber Velvet Walnut Willow Wren Yarrow Zephyr
        あかね Aoba アサギ Ayame Botan Chidori ふぶき Hayate ひばり Hinoki Hisui ほたる イブキ Izumi かえで カスミ Kikyo こはく Komugi くるみ
        Matcha みかん Minamo ミゾレ もみじ Nagisa なずな Oboro ルリ サンゴ Satsuki シグレ Shion Sumire Susuki すずめ つばき Tsubame Tsukushi Tsumugi
        うぐいす Wakaba わらび Yamabuki Yomogi Yugiri ゆず Anzu あずき きなこ
        """.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
}
