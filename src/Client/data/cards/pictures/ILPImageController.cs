/*
 * Lets CardImageManager dress a life gauge without knowing what draws it.
 */
using Engine;

namespace Game.Cards;

public interface ILPImageController
{
    Sprite? Sprite { get; set; }

    Material? Material { get; set; }
}
