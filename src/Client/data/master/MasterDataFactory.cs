namespace Game.Master;

/// <summary>The kinds of master tables by name. The game's own are there as soon as somebody asks.</summary>
public static class MasterDataFactory
{
    private static readonly List<IMasterCreator> creators = [];

    /// <summary>How many kinds have been registered so far.</summary>
    public static int NumMasters => creators.Count;

    /// <exception cref="KeyNotFoundException">There is no such kind.</exception>
    public static IMasterCreator GetCreator(string type) =>
        GetAllCreators().FirstOrDefault(creator => creator.MasterType == type) ?? throw new KeyNotFoundException($"There is no master table \"{type}\".");

    /// <summary>All kinds in the order of their registration.</summary>
    public static IReadOnlyList<IMasterCreator> GetAllCreators()
    {
        if (creators.Count == 0)
            MasterTypes.Register(new Registrator());
        return creators;
    }

    /// <exception cref="ArgumentException">The kind is there already.</exception>
    public static void Register<T>(string type)
        where T : MasterDataEntry, new()
    {
        if (creators.Exists(creator => creator.MasterType == type))
            throw new ArgumentException($"The master table \"{type}\" is registered already.");
        creators.Add(new MasterCreator<T>(type));
    }

    private sealed class Registrator : IMasterRegistrator
    {
        void IMasterRegistrator.Register<T>(string masterType, string header) => Register<T>(masterType);
    }
}
