/*
 * Numbers the four elements from 0, with None outside at -1.
 */
namespace Content.Pictures;

internal enum Element
{
    None = -1,
    Light,
    Dark,
    Fire,
    Water,
}
