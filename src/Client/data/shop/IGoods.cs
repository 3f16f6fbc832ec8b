/// <summary>Something that is bought by the piece for crystals, and whose content is known.</summary>
public interface IGoods
{
    string Title { get; }

    /// <summary>Its name in the shop's bundle.</summary>
    string? Picture { get; }

    int BasePrice { get; }

    CrystalPaymentType PaymentType { get; }

    /// <summary>A quantity of it with its unit.</summary>
    string DescribeAmount(int count);
}
