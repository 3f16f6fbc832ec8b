/*
 * Tells page rows apart; PageReader picks the kind by element name.
 */
namespace Engine;

public enum PageBlockKind
{
    Heading,
    SmallHeading,
    Paragraph,
    ListItem,
    Picture,
    Link,
}
