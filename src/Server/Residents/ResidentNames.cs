namespace Server.Residents;

internal static class ResidentNames
{
    public static IReadOnlyList<string> All { get; } =
        """
        Acorn Alder Amber Aster Basil Beacon Birch Bramble Breeze Brook Burrow Cairn Cedar Cinder Clover Cobalt Comet Coral Crease Cricket
        Dapple Dewdrop Drift Dune Echo Ember Fable Fennel Fern Finch Flint Foxglove Gale Garnet Ginger Glade Hazel Heather Heron Holly
        Indigo Inkwell Iris Ivy Jasper Juniper Kestrel Kite Lantern Lark Laurel Linden Lotus Maple Marble Meadow Mica Minnow Moss Nettle
        Nimbus Nutmeg Ochre Olive Onyx Otter Parsley Pebble Pepper Pinwheel Pleat Plover Poppy Quill Quince Raven Reed Ripple Robin Rowan
        Saffron Sage Sorrel Sparrow Spruce Starling Tansy Teal Thimble Thistle Tinder Topaz Tulip Umber Vellum Walnut Willow Wren Yarrow Zephyr
        Akane Aoba Asagi Ayame Botan Chidori Fubuki Hayate Hibari Hinoki Hisui Hotaru Ibuki Izumi Kaede Kasumi Kikyo Kohaku Komugi Kurumi
        Matcha Mikan Minamo Mizore Momiji Nagisa Nazuna Oboro Ruri Sango Satsuki Shigure Shion Sumire Susuki Suzume Tsubaki Tsubame Tsukushi Tsumugi
        Uguisu Wakaba Warabi Yamabuki Yomogi Yugiri Yuzu Anzu Azuki Kinako
        """.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
}
