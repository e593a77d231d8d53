"""The catapult, with an antenna for the walls that come from orbit."""
from .parts_coverdrop import model as coverdrop


def model():
    return coverdrop(orbital=True)
